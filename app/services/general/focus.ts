/** What has the focus, also within an element. */
export function focused(): HTMLElement | null {
  let element = document.activeElement;
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
  return element as HTMLElement | null;
}

/** Gives the focus back to what had it. If that is gone, the page takes it, so that a screen reader goes on there. */
export function returnFocus(to: HTMLElement | null | undefined, page: ParentNode = document): void {
  if (to?.isConnected && to !== document.body) to.focus({ preventScroll: true });
  if (document.activeElement !== document.body || document.querySelector('ion-modal.show-modal')) return;
  const content = [...page.querySelectorAll<HTMLElement>('[role="main"]')].findLast(({ offsetParent }) => offsetParent);
  // with a tabindex of its own it would take all that is slotted into it out of the tab order
  const plain = content?.shadowRoot?.querySelector<HTMLElement>('[part="scroll"]');
  if (!plain) return;
  plain.tabIndex = -1;
  plain.focus({ preventScroll: true });
}

/** For what vanishes when it is pressed: what takes its place gets the focus, once that has loaded. */
export function passFocusOn(from: Element): void {
  const { parentElement: parent, previousElementSibling: before } = from;
  if (!parent) return;
  const observer = new MutationObserver(async () => {
    const next = (before ? before.nextElementSibling : parent.firstElementChild) ?? parent;
    const loads = next.closest('[aria-busy=true]') ?? next.matches('ion-skeleton-text, :has(ion-skeleton-text)');
    if (from.isConnected || loads) return;
    observer.disconnect();
    await (next as Partial<HTMLNuvraUiLinkElement>).componentOnReady?.(); // before it is drawn it can't have the focus
    focusFrom(next);
  });
  const page = parent.closest('ion-content') ?? parent;
  observer.observe(page, { childList: true, subtree: true, attributeFilter: ['aria-busy'] });
}

/** The element, or the next around it that can have the focus. */
function focusFrom(element: Element): void {
  for (let at: Element | null = element; at && document.activeElement === document.body; at = at.parentElement) {
    if (at.matches('nuvra-ui-input')) continue; // it would open the phone's keyboard
    if (!at.shadowRoot) (at as HTMLElement).tabIndex = -1;
    (at as HTMLElement).focus({ preventScroll: true });
  }
}
