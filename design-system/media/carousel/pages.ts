/** How many slides there are, how many show at once, and by how many a step moves. */
export interface Counts {
  slides: number;
  perPage: number;
  perMove: number;
}

// A position is the index of the first slide in view.

export const lastPosition = ({ slides, perPage }: Counts): number => Math.max(0, slides - perPage);

export const pageCount = ({ slides, perPage }: Counts): number => Math.ceil(slides / perPage);

/** The last page is filled up with slides of the one before. */
export const positionOfPage = (page: number, counts: Counts): number =>
  Math.max(0, Math.min(page * counts.perPage, lastPosition(counts)));

export const pageAt = (position: number, counts: Counts): number =>
  position >= lastPosition(counts) ? Math.max(0, pageCount(counts) - 1) : Math.floor(position / counts.perPage);

/** One step on (1) or back (-1); with `rewind`, a step beyond one end leads to the other. */
export function positionAfterStep(position: number, step: number, counts: Counts, rewind: boolean): number {
  const last = lastPosition(counts);
  if (rewind && step > 0 && position >= last) return 0;
  if (rewind && step < 0 && position <= 0) return last;
  return Math.max(0, Math.min(position + step * counts.perMove, last));
}
