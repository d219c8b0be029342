import { KeyName } from '../../foundations/keys';
import { tabStopOf } from '../tab-stop';
import { openerOf } from './header-parts';

/** The links that already listen for the way out of their flyout. */
const wired = new WeakSet<HTMLElement>();

export function hide(flyouts: HTMLElement[]): void {
  for (const flyout of flyouts) flyout.style.display = 'none';
}

/** Shows the header's flyout of this id in place of the others, if there is one. */
export function showOnly(header: Element, id: string, others: HTMLElement[]): HTMLElement | null {
  const flyout = header.querySelector<HTMLElement>(`[id="${CSS.escape(id)}"]`);
  if (!flyout) return null;
  hide(others);
  flyout.style.display = 'block';
  return flyout;
}

/** The pointer is nearer to the area's top than to any other edge; a tie goes to the sides. */
export function leavesByTop({ clientX, clientY }: MouseEvent, { top, bottom, left, right }: DOMRect): boolean {
  const toTop = Math.abs(clientY - top);
  return toTop < Math.abs(clientX - left) && toTop < Math.abs(clientX - right) && toTop <= Math.abs(clientY - bottom);
}

/** Moves the focus into a flyout. Tabbing out of either end closes it and gives the focus back to its link. */
export function focusFlyout(header: Element, flyout: HTMLElement, close: () => void): void {
  const stops = Array.from(flyout.querySelectorAll('*')).flatMap((element) => tabStopOf(element) ?? []);
  const leaveFrom = (stop: HTMLElement | undefined, backwards: boolean) => {
    if (!stop || wired.has(stop)) return;
    wired.add(stop);
    stop.addEventListener('keydown', (event) => {
      if (event.key !== KeyName.TAB || event.shiftKey !== backwards) return;
      event.preventDefault();
      close();
      tabStopOf(openerOf(flyout.id, header))?.focus();
    });
  };
  stops[0]?.focus({ preventScroll: true }); // the flyout has yet to slide in
  leaveFrom(stops[0], true);
  leaveFrom(stops.at(-1), false);
}
