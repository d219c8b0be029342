import type { Localization } from '../../foundations/languages';

export const DatePickerTexts: Localization<{
  /** For the names of months and days. */
  locale: string;
  nextMonth: string;
  prevMonth: string;
  weekendErrorMessage: string;
  dateRangeErrorMessage: string;
  disableDatesErrorMessage: string;
}> = {
  en: {
    locale: 'en-US',
    nextMonth: 'Next month',
    prevMonth: 'Previous month',
    weekendErrorMessage: 'The date is on a weekend.',
    dateRangeErrorMessage: 'The date is outside the allowed date range.',
    disableDatesErrorMessage: 'This date is disabled.',
  },
  de: {
    locale: 'de-DE',
    nextMonth: 'Nächster Monat',
    prevMonth: 'Vorheriger Monat',
    weekendErrorMessage: 'Das Datum liegt an einem Wochenende.',
    dateRangeErrorMessage: 'Das Datum liegt außerhalb des erlaubten Datumsrahmens.',
    disableDatesErrorMessage: 'Dieses Datum ist deaktiviert.',
  },
  sv: {
    locale: 'sv-SE',
    nextMonth: 'Nästa månad',
    prevMonth: 'Föregående månad',
    weekendErrorMessage: 'Datumet är på en helg.',
    dateRangeErrorMessage: 'Datumet ligger utanför det tillåtna datumintervallet.',
    disableDatesErrorMessage: 'Detta datum är inaktiverat.',
  },
  nl: {
    locale: 'nl-NL',
    nextMonth: 'volgende maand',
    prevMonth: 'vorige maand',
    weekendErrorMessage: 'De datum valt in een weekend.',
    dateRangeErrorMessage: 'De datum valt buiten het toegestane datumbereik.',
    disableDatesErrorMessage: 'Deze datum is uitgeschakeld.',
  },
  it: {
    locale: 'it-IT',
    nextMonth: 'Prossimo mese',
    prevMonth: 'Mese scorso',
    weekendErrorMessage: 'La data ricade nel fine settimana.',
    dateRangeErrorMessage: "La data non rientra nell'intervallo di date consentito.",
    disableDatesErrorMessage: 'Questa data è disabilitata.',
  },
  hu: {
    locale: 'hu-HU',
    nextMonth: 'Következő hónap',
    prevMonth: 'Előző hónap',
    weekendErrorMessage: 'A dátum hétvégére esik.',
    dateRangeErrorMessage: 'A dátum kívül esik a megengedett időtartományon.',
    disableDatesErrorMessage: 'Ez a dátum le van tiltva.',
  },
  da: {
    locale: 'da-DK',
    nextMonth: 'Næste måned',
    prevMonth: 'Sidste måned',
    weekendErrorMessage: 'Datoen er en weekend.',
    dateRangeErrorMessage: 'Datoen er uden for det tilladte interval.',
    disableDatesErrorMessage: 'Denne dato er deaktiveret.',
  },
  fr: {
    locale: 'fr-FR',
    nextMonth: 'Mois prochain',
    prevMonth: 'Mois précédent',
    weekendErrorMessage: 'La date est un week-end.',
    dateRangeErrorMessage: 'La date est en dehors de la plage de dates autorisée.',
    disableDatesErrorMessage: 'Cette date est désactivée.',
  },
  es: {
    locale: 'es-ES',
    nextMonth: 'Próximo mes',
    prevMonth: 'Mes anterior',
    weekendErrorMessage: 'La fecha es en fin de semana.',
    dateRangeErrorMessage: 'La fecha está fuera del intervalo de fechas permitido.',
    disableDatesErrorMessage: 'Esta fecha está desactivada.',
  },
  pl: {
    locale: 'pl-PL',
    nextMonth: 'Następny miesiąc',
    prevMonth: 'Poprzedni miesiąc',
    weekendErrorMessage: 'Data przypada na weekend.',
    dateRangeErrorMessage: 'Data jest poza dozwolonym zakresem dat.',
    disableDatesErrorMessage: 'Ta data jest wyłączona.',
  },
  ro: {
    locale: 'ro-RO',
    nextMonth: 'Luna viitoare',
    prevMonth: 'Luna precedentă',
    weekendErrorMessage: 'Data este într-un weekend.',
    dateRangeErrorMessage: 'Data este în afara intervalului de date permis.',
    disableDatesErrorMessage: 'Această dată este dezactivată.',
  },
  hr: {
    locale: 'hr-HR',
    nextMonth: 'Sljedeći mjesec',
    prevMonth: 'Prethodni mjesec',
    weekendErrorMessage: 'Datum je vikend.',
    dateRangeErrorMessage: 'Datum je izvan dopuštenog raspona datuma.',
    disableDatesErrorMessage: 'Ovaj datum je onemogućen.',
  },
  cs: {
    locale: 'cs-CS',
    nextMonth: 'Příští měsíc',
    prevMonth: 'Předchozí měsíc',
    weekendErrorMessage: 'Datum připadá na víkend.',
    dateRangeErrorMessage: 'Datum je mimo povolený rozsah dat.',
    disableDatesErrorMessage: 'Toto datum je zakázáno.',
  },
  sl: {
    locale: 'sl-SL',
    nextMonth: 'Naslednji mesec',
    prevMonth: 'Prejšnji mesec',
    weekendErrorMessage: 'Datum je ob koncu tedna.',
    dateRangeErrorMessage: 'Datum je zunaj dovoljenega datumskega območja.',
    disableDatesErrorMessage: 'Ta datum je onemogočen.',
  },
};
