import type { Localization } from '../../foundations/languages';

/** What a screen reader says of the button that opens the bar. */
export const ContactBarTexts: Localization<string> = {
  en: 'Contact',
  de: 'Kontakt',
  sv: 'Kontakt',
  nl: 'Contact',
  it: 'Contatti',
  hu: 'Kapcsolat',
  da: 'Kontakt',
  fr: 'Contact',
  es: 'Contacto',
  pl: 'Kontakt',
  ro: 'Contact',
  hr: 'Kontakt',
  cs: 'Kontakt',
  sl: 'Kontakt',
};
