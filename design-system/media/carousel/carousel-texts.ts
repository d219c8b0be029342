import type { Localization } from '../../foundations/languages';

/** What a screen reader says of the controls and the indicators. */
export const CarouselTexts: Localization<{ prev: string; next: string; page: string }> = {
  en: { prev: 'Previous', next: 'Next', page: 'Page {0}' },
  de: { prev: 'Zurück', next: 'Weiter', page: 'Seite {0}' },
  sv: { prev: 'Föregående', next: 'Nästa', page: 'Sida {0}' },
  nl: { prev: 'Vorige', next: 'Volgende', page: 'Pagina {0}' },
  it: { prev: 'Indietro', next: 'Avanti', page: 'Pagina {0}' },
  hu: { prev: 'Előző', next: 'Következő', page: '{0}. oldal' },
  da: { prev: 'Forrige', next: 'Næste', page: 'Side {0}' },
  fr: { prev: 'Précédent', next: 'Suivant', page: 'Page {0}' },
  es: { prev: 'Anterior', next: 'Siguiente', page: 'Página {0}' },
  pl: { prev: 'Wstecz', next: 'Dalej', page: 'Strona {0}' },
  ro: { prev: 'Înapoi', next: 'Înainte', page: 'Pagina {0}' },
  hr: { prev: 'Natrag', next: 'Dalje', page: 'Stranica {0}' },
  cs: { prev: 'Předchozí', next: 'Další', page: 'Strana {0}' },
  sl: { prev: 'Nazaj', next: 'Naprej', page: 'Stran {0}' },
};
