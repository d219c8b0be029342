import { openLists } from './dom';

let [path, closesList]: [EventTarget[], boolean] = [[], false];

addEventListener(
  'pointerdown',
  (event) => {
    path = event.composedPath();
    closesList = Array.from(openLists).some((list) => list.offsetHeight);
  },
  { capture: true, passive: true },
);

/**
 * For what a click beside it closes: it stays open if the press has closed a list, or began in it. Who selects a text may
 * let go anywhere.
 */
export const staysOpen = ({ detail }: MouseEvent, box: Element): boolean =>
  detail > 0 && (closesList || path.includes(box));
