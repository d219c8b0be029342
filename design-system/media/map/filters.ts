import { piecesOf } from '../../foundations/strings';

export interface FilterEntry {
  /** As it was first written. */
  filterText: string;
  filterName: string;
  filterIcon?: string;
  count: number;
}

const nameOf = (text: string) => text.replace(/\s/g, '-').toLowerCase();

/** "Solar Park, Wind" → solar-park, wind */
export const filterNamesOf = (filterText: string | null | undefined): string[] =>
  piecesOf(filterText).filter(Boolean).map(nameOf);

/** One entry for each name, in the order in which they appear; whole numbers come first, in rising order. */
export function filterEntriesOf(layers: { filterText?: string | null; filterIcon?: string | null }[]): FilterEntry[] {
  const entries = Object.create(null) as Record<string, FilterEntry>; // an object's keys have just that order
  for (const layer of layers) {
    const icons = piecesOf(layer.filterIcon);
    piecesOf(layer.filterText).forEach((filterText, index) => {
      const [filterName, filterIcon] = [nameOf(filterText), icons[index]];
      if (!filterName || (icons.length && !filterIcon)) return;
      (entries[filterName] ??= { filterText, filterName, filterIcon, count: 0 }).count++;
    });
  }
  return Object.values(entries);
}
