import { autoUpdate, computePosition, flip, offset, shift, size } from '@floating-ui/dom';

/** In px: three options. Where there is less room, as in a small box that cuts off, one can still scroll there. */
const LEAST_HEIGHT = 132;

const open = new WeakSet<HTMLElement>();

/**
 * For the `ref` of what a field opens, such as a list: while that shows it stands on the side of the field where there is
 * room, and no higher than that. Its style sheet makes it `fixed`, so that no parent cuts it off.
 */
export function standBeside(
  list: HTMLElement | undefined,
  field: Element | null | undefined = list?.parentElement,
): void {
  if (!list || !field || list.hidden || open.has(list) || !list.offsetHeight) return;
  open.add(list);
  const leave = autoUpdate(field, list, async () => {
    if (!list.offsetHeight) {
      open.delete(list); // closed, or gone from the page
      leave();
      return;
    }
    const { x, y } = await computePosition(field, list, {
      strategy: 'fixed',
      placement: 'bottom-start',
      middleware: [
        offset(10),
        flip({ crossAxis: false, flipAlignment: false, padding: 8 }),
        shift(),
        size({
          padding: 8,
          apply: ({ availableHeight, rects }) => {
            list.style.setProperty('--room', `${Math.max(availableHeight, LEAST_HEIGHT)}px`);
            list.style.setProperty('--fieldWidth', `${rects.reference.width}px`);
          },
        }),
      ],
    });
    Object.assign(list.style, { left: `${x}px`, top: `${y}px` });
  });
}
