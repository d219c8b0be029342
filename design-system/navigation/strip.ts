import { scrollToElement } from '../foundations/scroll';

/** Brings an entry to the middle of a row that scrolls sideways. */
export function centreIn(strip: HTMLElement | undefined, entries: HTMLElement[], entry: HTMLElement | undefined): void {
  // a scroll holds back keys and taps while it runs, even one that leads nowhere
  if (!strip || !entry || strip.scrollWidth <= strip.clientWidth) return;
  void scrollToElement(entry, {
    scrollContainer: strip,
    targetPosition: 'center',
    direction: 'horizontally',
    firstChild: entries[0],
  });
}

/** Slides the bar under an entry. */
export function underline(bar: HTMLElement | undefined, entries: HTMLElement[], entry: HTMLElement | undefined): void {
  if (!bar || !entry) return;
  const left = entry.getBoundingClientRect().left - entries[0]!.getBoundingClientRect().left;
  Object.assign(bar.style, { width: `${entry.offsetWidth}px`, left: `${left}px` });
}

/** The index before or after, going round; from none (-1) it is the last or the first. */
export const neighbourOf = (index: number, step: -1 | 1, count: number): number =>
  step < 0 ? (index > 0 ? index : count) - 1 : (index + 1) % count;
