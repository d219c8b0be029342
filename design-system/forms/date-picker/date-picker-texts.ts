/*
 * Holds the words of the date picker in fourteen languages, keyed by language code. The calendar
 * takes the names of its month buttons from here, and the checks of a date take their messages.
 * How a date is typed and shown is not decided here but by `dateFormat` in `DateTexts`. The
 * message for a date outside the limits is not among these texts either.
 */
import type { Localization } from '../../foundations/languages';

/**
 * A new language needs all five texts. The spec finds the calendar's buttons and checks the errors
 * by the German wording, so changing that breaks its tests.
 */
export const DatePickerTexts: Localization<{
  /** For the names of months and days. */
  locale: string;
  /**
   * The accessible name of the button that leads to the next month.
   */
  nextMonth: string;
  /**
   * The accessible name of the button that leads back a month.
   */
  prevMonth: string;
  /**
   * A whole sentence with its full stop, because several messages can be joined by blanks into one
   * error, this one before those about the limits and disabled days.
   */
  weekendErrorMessage: string;
  /**
   * Comes last when a date breaks several rules, so it too must read well after another sentence.
   */
  disableDatesErrorMessage: string;
}> = {
  en: {
    locale: 'en-US',
    nextMonth: 'Next month',
    prevMonth: 'Previous month',
    weekendErrorMessage: 'The date is on a weekend.',
    disableDatesErrorMessage: 'This date is disabled.',
  },
  de: {
    locale: 'de-DE',
    nextMonth: 'Nächster Monat',
    prevMonth: 'Vorheriger Monat',
    weekendErrorMessage: 'Das Datum liegt an einem Wochenende.',
    disableDatesErrorMessage: 'Dieses Datum ist deaktiviert.',
  },
  sv: {
    locale: 'sv-SE',
    nextMonth: 'Nästa månad',
    prevMonth: 'Föregående månad',
    weekendErrorMessage: 'Datumet är på en helg.',
    disableDatesErrorMessage: 'Detta datum är inaktiverat.',
  },
  nl: {
    locale: 'nl-NL',
    nextMonth: 'volgende maand',
    prevMonth: 'vorige maand',
    weekendErrorMessage: 'De datum valt in een weekend.',
    disableDatesErrorMessage: 'Deze datum is uitgeschakeld.',
  },
  it: {
    locale: 'it-IT',
    nextMonth: 'Prossimo mese',
    prevMonth: 'Mese scorso',
    weekendErrorMessage: 'La data ricade nel fine settimana.',
    disableDatesErrorMessage: 'Questa data è disabilitata.',
  },
  hu: {
    locale: 'hu-HU',
    nextMonth: 'Következő hónap',
    prevMonth: 'Előző hónap',
    weekendErrorMessage: 'A dátum hétvégére esik.',
    disableDatesErrorMessage: 'Ez a dátum le van tiltva.',
  },
  da: {
    locale: 'da-DK',
    nextMonth: 'Næste måned',
    prevMonth: 'Sidste måned',
    weekendErrorMessage: 'Datoen er en weekend.',
    disableDatesErrorMessage: 'Denne dato er deaktiveret.',
  },
  fr: {
    locale: 'fr-FR',
    nextMonth: 'Mois prochain',
    prevMonth: 'Mois précédent',
    weekendErrorMessage: 'La date est un week-end.',
    disableDatesErrorMessage: 'Cette date est désactivée.',
  },
  es: {
    locale: 'es-ES',
    nextMonth: 'Próximo mes',
    prevMonth: 'Mes anterior',
    weekendErrorMessage: 'La fecha es en fin de semana.',
    disableDatesErrorMessage: 'Esta fecha está desactivada.',
  },
  pl: {
    locale: 'pl-PL',
    nextMonth: 'Następny miesiąc',
    prevMonth: 'Poprzedni miesiąc',
    weekendErrorMessage: 'Data przypada na weekend.',
    disableDatesErrorMessage: 'Ta data jest wyłączona.',
  },
  ro: {
    locale: 'ro-RO',
    nextMonth: 'Luna viitoare',
    prevMonth: 'Luna precedentă',
    weekendErrorMessage: 'Data este într-un weekend.',
    disableDatesErrorMessage: 'Această dată este dezactivată.',
  },
  hr: {
    locale: 'hr-HR',
    nextMonth: 'Sljedeći mjesec',
    prevMonth: 'Prethodni mjesec',
    weekendErrorMessage: 'Datum je vikend.',
    disableDatesErrorMessage: 'Ovaj datum je onemogućen.',
  },
  cs: {
    locale: 'cs-CS',
    nextMonth: 'Příští měsíc',
    prevMonth: 'Předchozí měsíc',
    weekendErrorMessage: 'Datum připadá na víkend.',
    disableDatesErrorMessage: 'Toto datum je zakázáno.',
  },
  sl: {
    locale: 'sl-SL',
    nextMonth: 'Naslednji mesec',
    prevMonth: 'Prejšnji mesec',
    weekendErrorMessage: 'Datum je ob koncu tedna.',
    disableDatesErrorMessage: 'Ta datum je onemogočen.',
  },
};
