import type { Row } from './table-rows';

const entryOf = (row: Row) => ({ row, id: row.getAttribute('data-row-id'), selected: Boolean(row.selected) });

/** Which rows of a table are selected. */
export class RowSelection {
  /** Kept while many rows are set. Each of them reports, and asking all the others each time would take seconds. */
  private entries?: ReturnType<typeof entryOf>[];

  /** The ids of the selected ones among `rows`. */
  idsAmong(rows: Row[]): (string | null)[] {
    const ids: (string | null)[] = [];
    for (const { id, selected } of this.entries ?? rows.map(entryOf)) if (selected) ids.push(id);
    return ids;
  }

  setAll(rows: Row[], selected: boolean): void {
    const entries = (this.entries = rows.map(entryOf));
    for (const entry of entries) entry.row.selected = entry.selected = selected;
    this.entries = undefined;
  }
}
