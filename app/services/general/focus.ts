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
