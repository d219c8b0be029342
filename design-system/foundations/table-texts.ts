import type { Localization } from './languages';

/** Paging and search of the data table. */
export const TableTexts: Localization<{ itemsPerPage: string; of: string; items: string; search: string }> = {
  en: { itemsPerPage: 'Items per page', of: 'of', items: 'items', search: 'Search...' },
  de: { itemsPerPage: 'Einträge pro Seite', of: 'von', items: 'Einträgen', search: 'Suche...' },
  sv: { itemsPerPage: 'Träffar per sida', of: 'av', items: 'träffar', search: 'Sök...' },
  nl: { itemsPerPage: 'Artikelen per pagina', of: 'van', items: 'Artikelen', search: 'Zoektocht...' },
  it: { itemsPerPage: 'Elementi per pagina', of: 'di', items: 'elementi', search: 'Ricerca ...' },
  hu: { itemsPerPage: 'Tételek oldalanként', of: 'a', items: 'tételek', search: 'Keresés…' },
  da: { itemsPerPage: 'Hits per side', of: 'af', items: 'hits', search: 'Søg…' },
  fr: { itemsPerPage: 'Éléments par page', of: 'de', items: 'éléments', search: 'Recherche...' },
  es: { itemsPerPage: 'Elementos por página', of: 'de', items: 'elementos', search: 'busca...' },
  pl: { itemsPerPage: 'Pozycje na stronie', of: 'z', items: 'pozycje', search: 'Szukaj...' },
  ro: { itemsPerPage: 'Elemente per pagină', of: 'de', items: 'elemente', search: 'Căutare...' },
  hr: { itemsPerPage: 'stavke po stranici', of: 'od', items: 'stavke', search: 'Traži...' },
  cs: { itemsPerPage: 'Položky na stránku', of: 'z', items: 'položky', search: 'Vyhledávání...' },
  sl: { itemsPerPage: 'Elementi na stran', of: 'na', items: 'Elementi', search: 'Iskanje...' },
};
