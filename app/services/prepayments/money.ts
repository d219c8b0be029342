/** Sums are made in whole cents, where binary fractions can't add up. Half a cent rounds up. */
export const toCents = (amount: number): number => Math.round(Number((amount * 100).toPrecision(15)));

export const fromCents = (cents: number): number => cents / 100;

/** "1234,50" */
export const withDecimalComma = (amount: number): string => fromCents(toCents(amount)).toFixed(2).replace('.', ',');
