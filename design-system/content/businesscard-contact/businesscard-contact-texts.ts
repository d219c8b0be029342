/*
 * Holds the label of a fax link in each language, with {0} for the number: 'Fax {0}' becomes 'Fax
 * 0421'.
 */
import type { Localization } from '../../foundations/languages';

/**
 * The contact card merges this `ariaLabel` with the one of the contact bar item by spreading both,
 * this one last, so a key found in both would be taken from here.
 */
export const BusinesscardContactTexts: Localization<{ ariaLabel: { fax: string } }> = {
  en: { ariaLabel: { fax: 'Send a fax to {0}' } },
  de: { ariaLabel: { fax: 'Sende ein Fax an {0}' } },
  sv: { ariaLabel: { fax: 'Skicka fax till {0}' } },
  nl: { ariaLabel: { fax: 'Fax {0}' } },
  it: { ariaLabel: { fax: 'Manda un fax a {0}' } },
  hu: { ariaLabel: { fax: 'Fax küldése {0}' } },
  da: { ariaLabel: { fax: 'Send fax til {0}' } },
  fr: { ariaLabel: { fax: 'Envoyer un fax à {0}' } },
  es: { ariaLabel: { fax: 'Enviar un fax a {0}' } },
  pl: { ariaLabel: { fax: 'Wyślij faks na numer {0}' } },
  ro: { ariaLabel: { fax: 'Trimiteți un fax la {0}' } },
  hr: { ariaLabel: { fax: 'Pošalji faks na {0}' } },
  cs: { ariaLabel: { fax: 'Odeslat fax na {0}' } },
  sl: { ariaLabel: { fax: 'Pošljite faks na {0}' } },
};
