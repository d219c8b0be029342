import { focused } from '../../services/general/focus';

/** Only the engines of phones have it. Unlike the standard's way it moves nothing that is in sight already. */
type Scrollable = HTMLElement & { scrollIntoViewIfNeeded?: () => void };

/** The keyboard takes half of the screen, and the field that it is for must stay in sight. */
export function keepFieldInSight(): void {
  let height = innerHeight;
  addEventListener('resize', ({ isTrusted }) => {
    const lower = innerHeight < height;
    height = innerHeight;
    const field = focused() as Scrollable | null;
    // a keyboard that goes may leave the focus behind, while the customer reads elsewhere
    if (isTrusted && lower && field?.matches('input, textarea')) field.scrollIntoViewIfNeeded?.();
  });
}
