import { germanAmount } from '../../../services/general/numbers';

/** One part of a price, ready to be shown. */
export interface PricePane {
  /** The accordion tells its panes apart by it. */
  slot: string;
  title: string;
  net: string;
  gross: string;
}

/** A discount, as a negative price. */
export const deducted = (value: unknown, unit: string): string => germanAmount(value, unit).replace(/^(?=\d)/, '-');
