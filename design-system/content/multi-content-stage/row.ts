import { isMobile, isTablet, isViewportAtLeast } from '../../foundations/viewport';

/** Between two tiles, in px. */
const gap = 16;

/** A row of tiles that is longer than its frame; all lengths in px. */
export interface Row {
  frameWidth: number;
  tileWidth: number;
  rowWidth: number;
  perView: number;
  isSlider: boolean;
  /** On a very wide page a fifth tile stands beside the frame. */
  isOversized: boolean;
}

/** None where the tiles can simply share the frame. */
export function layOutRow(count: number, frameWidth: number): Row | undefined {
  const isOversized = isViewportAtLeast(2401);
  const inFrame = isMobile() ? 1 : isTablet() ? 2 : 4;
  const perView = isOversized ? 5 : inFrame;
  const isSlider = perView < count;
  if (!isSlider && !isOversized) return undefined;
  const tileWidth = (frameWidth - gap * (perView - 1)) / inFrame;
  return { frameWidth, tileWidth, rowWidth: count * tileWidth + (count - 1) * gap, perView, isSlider, isOversized };
}

/** How far to the left the row stands once its first tiles have moved out. */
export const positionOf = ({ tileWidth }: Row, movedOut: number): number => -movedOut * (tileWidth + gap);

/** Widths have fractions. */
const tolerance = 0.5;

export const hasMoreAtRight = (row: Row, movedOut: number): boolean =>
  row.frameWidth - positionOf(row, movedOut) < row.rowWidth - tolerance;

/** How many tiles have to be moved out for one to be seen, changing as little as may be. */
export function movedOutToShow(index: number, { perView }: Row, movedOut: number): number {
  return Math.min(index, Math.max(movedOut, index + 1 - perView));
}
