/*
 * Names the pager's controls for assistive technology, by language code. The pager picks one entry
 * for its element's language and puts `previous` and `next` on the arrow buttons and `page` on the
 * number field. The words it shows on screen come from its caller instead.
 */
import type { Localization } from '../../foundations/languages';

/**
 * A new language needs all three texts: the buttons show only an icon, and the pager has no other
 * name for them.
 */
export const PagerAriaTexts: Localization<{ page: string; previous: string; next: string }> = {
  en: { page: 'Page', previous: 'Previous page', next: 'Next page' },
  de: { page: 'Seite', previous: 'Vorherige Seite', next: 'Nächste Seite' },
  sv: { page: 'Sida', previous: 'Föregående sida', next: 'Nästa sida' },
  nl: { page: 'Pagina', previous: 'Vorige pagina', next: 'Volgende pagina' },
  it: { page: 'Pagina', previous: 'Pagina precedente', next: 'Pagina successiva' },
  hu: { page: 'Oldal', previous: 'Előző oldal', next: 'Következő oldal' },
  da: { page: 'Side', previous: 'Forrige side', next: 'Næste side' },
  fr: { page: 'Page', previous: 'Page précédente', next: 'Page suivante' },
  es: { page: 'Página', previous: 'Página anterior', next: 'Página siguiente' },
  pl: { page: 'Strona', previous: 'Poprzednia strona', next: 'Następna strona' },
  ro: { page: 'Pagina', previous: 'Pagina anterioară', next: 'Pagina următoare' },
  hr: { page: 'Stranica', previous: 'Prethodna stranica', next: 'Sljedeća stranica' },
  cs: { page: 'Stránka', previous: 'Předchozí stránka', next: 'Další stránka' },
  sl: { page: 'Stran', previous: 'Prejšnja stran', next: 'Naslednja stran' },
};
