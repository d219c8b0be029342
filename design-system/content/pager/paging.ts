export const DEFAULT_PAGE_SIZES = '5,10,20,50,100';

/** The items of a page: from `begin`, counted from 0, up to but not including `end`. */
export interface PageRange {
  begin: number;
  end: number;
}

/** "50,10,20" → 10, 20, 50, and so does a list. A text without a usable size gives the usual ones. */
export function readPageSizes(pageSizes: string | undefined): number[] {
  const sizes = String(pageSizes ?? '')
    .split(',')
    .map((size) => parseInt(size));
  const usable = [...new Set(sizes)].filter((size) => size > 0);
  return usable.length ? usable.toSorted((a, b) => a - b) : readPageSizes(DEFAULT_PAGE_SIZES);
}

/** The size asked for, if it is offered; else the smallest. */
export function offeredPageSize(pageSizes: string | undefined, asked: number | undefined): number {
  const sizes = readPageSizes(pageSizes);
  return sizes.find((size) => size === asked) ?? sizes[0]!;
}

export const countPages = (length: number, pageSize: number): number => Math.ceil(length / pageSize);

/** The nearest page that exists; an empty list has the first. */
export const clampPage = (page: number, pageCount: number): number =>
  Math.max(1, Math.min(Math.trunc(page) || 1, pageCount));

export function rangeOfPage(page: number, pageSize: number, length: number): PageRange {
  const begin = (page - 1) * pageSize;
  return { begin, end: Math.min(begin + pageSize, length) };
}
