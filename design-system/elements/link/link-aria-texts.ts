/*
 * Holds the spoken labels by language, each with {0} where the target goes. buildLinkAriaLabel
 * picks one text by the kind of address and fills it in. The image spreads this table into its
 * own, so a change here also reaches images, except for the few entries that they replace.
 */
import type { Localization } from '../../foundations/languages';

/** What a link or a button says to a screen reader when it has no label: where it leads. */
export interface LinkTexts {
  /**
   * For tel: addresses, with the prefix removed: tel:12345 in German becomes "Rufe 12345 an".
   */
  phone: string;
  /**
   * For mailto: addresses, with what follows the prefix in place of {0}.
   */
  mail: string;
  download: string;
  /**
   * For everything else, with the address put in unchanged.
   */
  default: string;
}

/**
 * The type adds modal to the link's texts; buildLinkAriaLabel accepts plain LinkTexts and never
 * reads it. {0} may stand anywhere, as word order differs between languages, but a text without it
 * would no longer say where the link leads.
 */
export const LinkAriaTexts: Localization<{ ariaLabel: LinkTexts & { modal: string } }> = {
  en: {
    ariaLabel: {
      phone: 'Call phone number {0}',
      mail: 'Send a mail to {0}',
      download: 'Download {0}',
      modal: 'Navigate to modal',
      default: 'Navigate to {0}',
    },
  },
  de: {
    ariaLabel: {
      phone: 'Rufe {0} an',
      mail: 'Verfasse eine E-Mail an {0}',
      download: '{0} herunterladen',
      modal: 'Navigiere zu Modal',
      default: 'Navigiere zu {0}',
    },
  },
  sv: {
    ariaLabel: {
      phone: 'Ring telefonnummer {0}',
      mail: 'Skicka e-post till {0}',
      download: 'Ladda ner {0}',
      modal: 'Gå till modal',
      default: 'Gå till {0}',
    },
  },
  nl: {
    ariaLabel: {
      phone: 'Bel telefoonnummer {0}',
      mail: 'Stuur een mail naar {0}',
      download: 'Download {0}',
      modal: 'Navigeer naar Modaal',
      default: 'Navigeer naar {0}',
    },
  },
  it: {
    ariaLabel: {
      phone: 'Chiama il numero di telefono {0}',
      mail: 'Manda una mail a {0}',
      download: 'Carica {0}',
      modal: 'Passa alla modale',
      default: 'Naviga su {0}',
    },
  },
  hu: {
    ariaLabel: {
      phone: 'Telefonszám hívása {0}',
      mail: 'Üzenet küldése {0}',
      download: '{0} db fájl letöltése',
      modal: 'Tovább a felugró ablakra',
      default: 'Tovább a {0}',
    },
  },
  da: {
    ariaLabel: {
      phone: 'Ring til nummer {0}',
      mail: 'Send mail til {0}',
      download: 'Download {0}',
      modal: 'Gå til modal',
      default: 'Gå til {0}',
    },
  },
  fr: {
    ariaLabel: {
      phone: 'Appeler le numéro de téléphone {0}',
      mail: 'Envoyer un mail à {0}',
      download: 'Télécharger {0}',
      modal: 'Naviguer vers la modale',
      default: 'Naviguer à {0}',
    },
  },
  es: {
    ariaLabel: {
      phone: 'Llama al número de teléfono {0}',
      mail: 'Enviar un email a {0}',
      download: 'Descargar {0}',
      modal: 'Navegar al modal',
      default: 'Navega a {0}',
    },
  },
  pl: {
    ariaLabel: {
      phone: 'Zadzwoń pod numer telefonu {0}',
      mail: 'Wyślij maila na adres {0}',
      download: 'Pobierz {0}',
      modal: 'Przejdź do modalu',
      default: 'Przejdź do {0}',
    },
  },
  ro: {
    ariaLabel: {
      phone: 'Sună la numărul de telefon {0}',
      mail: 'Trimiteți un e-mail la {0}',
      download: 'Descărcați {0}',
      modal: 'Navigați către modal',
      default: 'Navigați la {0}',
    },
  },
  hr: {
    ariaLabel: {
      phone: 'Nazovi telefonski broj {0}',
      mail: 'Pošalji e-poštu na {0}',
      download: 'Preuzmi {0}',
      modal: 'Idite na modal',
      default: 'Idite do {0}',
    },
  },
  cs: {
    ariaLabel: {
      phone: 'Volejte na telefonní číslo {0}',
      mail: 'Pošlete mail na {0}',
      download: 'Stáhnout {0}',
      modal: 'Přejít do modálního okna',
      default: 'Přejděte na {0}',
    },
  },
  sl: {
    ariaLabel: {
      phone: 'Pokličite telefonsko številko {0}',
      mail: 'Pošljite pošto na {0}',
      download: 'Prenesi {0}',
      modal: 'Pojdi v modalno okno',
      default: 'Navigacija do {0}',
    },
  },
};
