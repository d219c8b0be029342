/** Widths in twelfths. On a tablet, columns that find no track in a row go on in the next. */
export interface Layout {
  readonly desktop: readonly number[];
  readonly tablet: readonly number[];
}

export const DEFAULT_LAYOUT = 'grid__d12__t12';

export const layouts: Readonly<Record<string, Layout>> = {
  grid__d12__t12: { desktop: [12], tablet: [12] },
  'grid__d9-3__t8-4': { desktop: [9, 3], tablet: [8, 4] },
  'grid__d3-9__t4-8': { desktop: [3, 9], tablet: [4, 8] },
  'grid__d8-4__t8-4': { desktop: [8, 4], tablet: [8, 4] },
  'grid__d4-8__t4-8': { desktop: [4, 8], tablet: [4, 8] },
  'grid__d6-6__t6-6': { desktop: [6, 6], tablet: [6, 6] },
  'grid__d6-3-3__t12-6-6': { desktop: [6, 3, 3], tablet: [6, 6] },
  'grid__d3-3-6__t6-6-12': { desktop: [3, 3, 6], tablet: [6, 6] },
  'grid__d4-4-4__t4-4-4': { desktop: [4, 4, 4], tablet: [4, 4, 4] },
  'grid__d3-3-3-3__t6-6-6-6': { desktop: [3, 3, 3, 3], tablet: [6, 6] },
  'grid__d3-3-3-3__t12': { desktop: [3, 3, 3, 3], tablet: [12] },
  'grid__d4-4-4__t12': { desktop: [4, 4, 4], tablet: [12] },
  'grid__d2-2-2-2-2-2__t12': { desktop: [2, 2, 2, 2, 2, 2], tablet: [12] },
  'grid__d2-8-2': { desktop: [2, 8, 2], tablet: [2, 8, 2] },
};

/** Each as wide as its twelfths with the gaps between them. Twelve real tracks would burst a narrow grid with their gaps. */
export const tracksOf = (spans: readonly number[]): string =>
  spans.map((span) => `calc((100% + var(--columnGap)) * ${span} / 12 - var(--columnGap))`).join(' ');
