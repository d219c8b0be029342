import type { TableSortOrder } from '../../foundations/composites';

/** What the table sets on a row. */
export type Row = HTMLElement & {
  selected?: boolean;
  selectable?: boolean;
  expandable?: boolean;
  even?: boolean;
  odd?: boolean;
};

export const childrenByTag = <E extends HTMLElement>(parent: Element | null | undefined, tag: string): E[] =>
  Array.from(parent?.children ?? []).filter((child) => child.localName === tag) as E[];

/** The size that a part of a table takes over from what it stands in. */
export const sizeAround = (part: HTMLElement): string | undefined =>
  (part.parentElement as { size?: string } | null)?.size;

export function matchesSearch(row: Element, term: string): boolean {
  const wanted = term.toLowerCase();
  return Array.from(row.children).some((cell) => cell.getAttribute('value')?.toLowerCase().includes(wanted));
}

const decimal = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

function sortKey(row: Element, column: number): number | string {
  const value = childrenByTag(row, 'nuvra-ui-table-cell')[column]?.getAttribute('value') ?? '';
  return decimal.test(value.trim()) ? Number(value) : value;
}

/** Numbers come before texts, among which a missing value is the first. */
function compare(a: number | string, b: number | string): number {
  if (typeof a !== typeof b) return typeof a === 'number' ? -1 : 1;
  return Number(a > b) - Number(a < b);
}

/** Rows with equal values keep their order, in both directions. */
export function sortRows(rows: Row[], column: number, order: TableSortOrder): Row[] {
  const direction = order === 'desc' ? -1 : 1;
  return rows
    .map((row) => ({ row, key: sortKey(row, column) }))
    .toSorted((a, b) => direction * compare(a.key, b.key))
    .map(({ row }) => row);
}

function childWith(row: Element, parent: Element): Element {
  while (row.parentElement !== parent) row = row.parentElement!;
  return row;
}

/**
 * Puts the rows into this order. Each takes another's place, and none gets another parent: a framework looks for its
 * rows where it has put them, and for what it has put between them.
 */
export function arrangeRows(parent: Element, rows: Row[]): void {
  const children = new Set(rows.map((row) => childWith(row, parent)));
  const [first] = children;
  if (children.size === 1 && first !== rows[0]) return arrangeRows(first!, rows); // something holds them all
  const sorted = children.values();
  const nodes = Array.from(parent.childNodes, (node) => (children.has(node as Element) ? sorted.next().value! : node));
  parent.replaceChildren(); // at once, which is quicker than taking each row from its place
  parent.append(...nodes);
}
