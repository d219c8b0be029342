import type { Localization } from '../../foundations/languages';

/** What a screen reader says of the close icon. */
export const CloseTexts: Localization<string> = {
  en: 'Close',
  de: 'Schließen',
  sv: 'Stäng',
  nl: 'Sluiten',
  it: 'Chiudi',
  hu: 'Bezárás',
  da: 'Luk',
  fr: 'Fermer',
  es: 'Cerrar',
  pl: 'Zamknij',
  ro: 'Închide',
  hr: 'Zatvori',
  cs: 'Zavřít',
  sl: 'Zapri',
};
