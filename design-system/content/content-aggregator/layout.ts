import { isDesktopMedium, isMobile } from '../../foundations/viewport';

/** The value for the window's width: from 1280 px, from 768 px, or below. */
const byWidth = (wide: number, medium: number, narrow: number) =>
  isDesktopMedium() ? wide : isMobile() ? narrow : medium;

export const DEFAULT_COUNT_ON_DESKTOP = 2;

/** How many teasers stand side by side, on a slide or in a row of tiles. */
export const teasersPerRow = (countOnDesktop: number): number =>
  byWidth(countOnDesktop >= 1 ? Math.trunc(countOnDesktop) : DEFAULT_COUNT_ON_DESKTOP, 2, 1);

/** How many tiles show at first, and how many more after each click. */
export const itemsPerGrid = (gridSize: string): number => (gridSize === 'large' ? byWidth(12, 8, 6) : byWidth(6, 4, 3));

/** How many twelfths of its row a tile takes at the least. */
export const columnSpan = (): number => byWidth(4, 6, 12);

/** The items in rows of `count`. Gaps fill the last one up. */
export function inRows<T>(items: T[], count: number): (T | undefined)[][] {
  return Array.from({ length: Math.ceil(items.length / count) }, (_, index) => {
    const row = items.slice(index * count, (index + 1) * count);
    return row.length < count ? [...row, ...Array<undefined>(count - row.length).fill(undefined)] : row;
  });
}
