import { focused } from '../../services/general/focus';

/** Only the engines of phones have it. Unlike the standard's way it moves nothing that is in sight already. */
type Scrollable = HTMLElement & { scrollIntoViewIfNeeded?: () => void };

/** The keyboard takes half of the screen, and the field that it is for must stay in sight. */
export function keepFieldInSight(): void {
  addEventListener('resize', ({ isTrusted }) => {
    const field = focused() as Scrollable | null;
    if (isTrusted && field?.matches('input, textarea')) field.scrollIntoViewIfNeeded?.();
  });
}
