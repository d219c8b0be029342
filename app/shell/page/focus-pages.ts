import { focused, returnFocus } from '../../services/general/focus';

/**
 * Takes the focus along into a page that opens, and back to the opener when that page is left: a screen reader tells of
 * both. The kit's own way would take the opener out of the tab order.
 */
export function focusPages(): void {
  const openers = new WeakMap<Element, HTMLElement | null>();
  follow('ionViewWillLeave', (page) => openers.set(page, page.contains(document.activeElement) ? focused() : null));
  follow('ionViewDidEnter', (page) => {
    const focus = document.activeElement as HTMLElement;
    // it may be in the page already, on the tab that led here, or in what lies above
    if (page.contains(focus) || focus.closest('.ion-page')?.contains(page) || focus.closest('ion-modal, dialog'))
      return;
    focus.blur();
    returnFocus(openers.get(page), page);
  });
}

function follow(event: string, handle: (page: Element) => void): void {
  // they do not bubble
  document.addEventListener(event, ({ target }) => handle(target as Element), { capture: true });
}
