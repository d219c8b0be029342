export const withoutLeadingZeros = (serialNumber: string | undefined): string =>
  String(serialNumber ?? '').replace(/^0+/, '');

/** The backends write a meter's number now with leading zeros, now without. */
export const isSameMeter = (one: string | undefined, other: string | undefined): boolean =>
  one !== undefined && other !== undefined && withoutLeadingZeros(one) === withoutLeadingZeros(other);
