/*
 * Keeps, for each language, the date pattern, three placeholder letters and the message for a date
 * that is not allowed. The date picker spreads the texts of its language over its own, so a key
 * that both tables had would take the value from here. Its `dateFormat` comes from here where the
 * page gives none, and its range message likewise gives way to `dateRangeErrorMessage` on the
 * element.
 */
import type { Localization } from '../foundations/languages';

/** How a date is written, the letters that stand for a missing day, month and year, and what is wrong with it. */
export const DateTexts: Localization<{
  /**
   * 24 December 2024 is "12.24.2024" by the English pattern, "24.12.2024" by the German and
   * "2024.12.24" by the Hungarian. It doesn't govern what pages write in `min`, `max` or
   * `selectedDate`: the date picker reads dotted dates there with the day first in every language.
   */
  dateFormat: string;
  /**
   * One letter, as "t" in German or "g" in Italian.
   */
  localeDay: string;
  localeMonth: string;
  /**
   * Not tied to the pattern: German and French both write dd.MM.yyyy, but have "j" and "a" here.
   */
  localeYear: string;
  /** Also said of a day that there is not. */
  dateRangeErrorMessage: string;
}> = {
  en: {
    dateFormat: 'MM.dd.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'y',
    dateRangeErrorMessage: 'The date is outside the allowed date range.',
  },
  de: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 't',
    localeMonth: 'm',
    localeYear: 'j',
    dateRangeErrorMessage: 'Das Datum liegt außerhalb des erlaubten Datumsrahmens.',
  },
  sv: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'y',
    dateRangeErrorMessage: 'Datumet ligger utanför det tillåtna datumintervallet.',
  },
  nl: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'j',
    dateRangeErrorMessage: 'De datum valt buiten het toegestane datumbereik.',
  },
  it: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'g',
    localeMonth: 'm',
    localeYear: 'a',
    dateRangeErrorMessage: "La data non rientra nell'intervallo di date consentito.",
  },
  hu: {
    dateFormat: 'yyyy.MM.dd',
    localeDay: 'n',
    localeMonth: 'h',
    localeYear: 'é',
    dateRangeErrorMessage: 'A dátum kívül esik a megengedett időtartományon.',
  },
  da: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'y',
    dateRangeErrorMessage: 'Datoen er uden for det tilladte interval.',
  },
  fr: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'j',
    localeMonth: 'm',
    localeYear: 'a',
    dateRangeErrorMessage: 'La date est en dehors de la plage de dates autorisée.',
  },
  es: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'a',
    dateRangeErrorMessage: 'La fecha está fuera del intervalo de fechas permitido.',
  },
  pl: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'r',
    dateRangeErrorMessage: 'Data jest poza dozwolonym zakresem dat.',
  },
  ro: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'y',
    dateRangeErrorMessage: 'Data este în afara intervalului de date permis.',
  },
  hr: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'g',
    dateRangeErrorMessage: 'Datum je izvan dopuštenog raspona datuma.',
  },
  cs: {
    dateFormat: 'dd.MM.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'r',
    dateRangeErrorMessage: 'Datum je mimo povolený rozsah dat.',
  },
  sl: {
    dateFormat: 'MM.dd.yyyy',
    localeDay: 'd',
    localeMonth: 'm',
    localeYear: 'y',
    dateRangeErrorMessage: 'Datum je zunaj dovoljenega datumskega območja.',
  },
};
