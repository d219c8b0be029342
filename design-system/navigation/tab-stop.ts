/** Fields take the focus without being told to. */
const TAB_STOP = ':is([tabindex], input, select, textarea):not([tabindex="-1"], [type="hidden"], :disabled)';

/** What takes the focus for an element: itself, or the first such thing that it draws. */
export const tabStopOf = (element: Element | null | undefined): HTMLElement | undefined =>
  element?.matches(TAB_STOP)
    ? (element as HTMLElement)
    : (element?.shadowRoot?.querySelector<HTMLElement>(TAB_STOP) ?? undefined);
