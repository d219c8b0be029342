/*
 * Maps fourteen language codes to three short texts each: for selecting all rows, for selecting
 * one row and for its details. It is plain data, and picking the language is left to the code that
 * reads it. The texts are complete as they stand, with no placeholder to fill in.
 */
import type { Localization } from '../../foundations/languages';

/**
 * The type argument names the three keys that an entry has. A further text needs its key there and
 * a translation in each of the fourteen entries.
 */
export const TableAriaTexts: Localization<{ selectAll: string; selectRow: string; details: string }> = {
  en: { selectAll: 'Select all rows', selectRow: 'Select row', details: 'Details' },
  de: { selectAll: 'Alle Zeilen auswählen', selectRow: 'Zeile auswählen', details: 'Details' },
  sv: { selectAll: 'Markera alla rader', selectRow: 'Markera rad', details: 'Detaljer' },
  nl: { selectAll: 'Alle rijen selecteren', selectRow: 'Rij selecteren', details: 'Details' },
  it: { selectAll: 'Seleziona tutte le righe', selectRow: 'Seleziona riga', details: 'Dettagli' },
  hu: { selectAll: 'Összes sor kijelölése', selectRow: 'Sor kijelölése', details: 'Részletek' },
  da: { selectAll: 'Vælg alle rækker', selectRow: 'Vælg række', details: 'Detaljer' },
  fr: { selectAll: 'Sélectionner toutes les lignes', selectRow: 'Sélectionner la ligne', details: 'Détails' },
  es: { selectAll: 'Seleccionar todas las filas', selectRow: 'Seleccionar fila', details: 'Detalles' },
  pl: { selectAll: 'Zaznacz wszystkie wiersze', selectRow: 'Zaznacz wiersz', details: 'Szczegóły' },
  ro: { selectAll: 'Selectează toate rândurile', selectRow: 'Selectează rândul', details: 'Detalii' },
  hr: { selectAll: 'Odaberi sve retke', selectRow: 'Odaberi redak', details: 'Pojedinosti' },
  cs: { selectAll: 'Vybrat všechny řádky', selectRow: 'Vybrat řádek', details: 'Podrobnosti' },
  sl: { selectAll: 'Izberi vse vrstice', selectRow: 'Izberi vrstico', details: 'Podrobnosti' },
};
