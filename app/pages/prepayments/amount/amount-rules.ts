import { readNumber } from '../../../services/general/numbers';

/** Whole euros: the plan's amount as a number until the customer touches it, then the digits as text. */
export type Amount = number | string;

export interface WholeLimits {
  minValue: number;
  maxValue: number;
}

/** What stands in the field. */
export const shownAmount = (entered: string | undefined, current = 0): Amount => entered ?? Math.floor(current);

/** Customers enter whole euros, so the limits are rounded inwards. */
export function preparePermissionsData(lowest: unknown, highest: unknown): WholeLimits | undefined {
  const [min, max] = [readNumber(lowest), readNumber(highest)];
  if (min === undefined || max === undefined) return undefined;
  return { minValue: Math.ceil(min), maxValue: Math.floor(max) };
}

/** The key of the text that says why the amount won't do. An empty field counts as 0. */
export function validatePrepaymentsInput(amount: Amount, limits: WholeLimits | undefined): string | undefined {
  if (!limits) return undefined;
  if (Number(amount) < limits.minValue) return 'MY_PREPAYMENTS.ADJUST_AMOUNT.VALIDATION.TO_SMALL';
  return Number(amount) > limits.maxValue ? 'MY_PREPAYMENTS.ADJUST_AMOUNT.VALIDATION.TO_BIG' : undefined;
}

export const within = (amount: number, { minValue, maxValue }: WholeLimits): number =>
  Math.max(minValue, Math.min(maxValue, amount));

/** Whether the backend could take it, and it is not what is paid already. */
export const isNewAmount = (amount: Amount, current: number, limits: WholeLimits | undefined): boolean =>
  !validatePrepaymentsInput(amount, limits) && Number(amount) !== current;
