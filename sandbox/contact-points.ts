/** The address in small letters; nothing if it is none, or if its domain takes no mail: those end in ".invalid". */
export function normalEmail(text: unknown): string | undefined {
  const address = typeof text === 'string' ? text.trim().toLowerCase() : '';
  return /^[\w.+-]+@([a-z\d-]+\.)+[a-z]{2,}$/.test(address) && !address.endsWith('.invalid') ? address : undefined;
}

/** A German number as "+49 …"; nothing if it is none, or of the other kind. Mobile numbers begin with 015 to 017. */
export function normalNumber(text: unknown, kind?: 'PHONE' | 'MOBILE'): string | undefined {
  const digits = typeof text === 'string' ? text.replace(/[\s/()-]/g, '') : '';
  const national = /^(?:\+49|0049|0)([1-9]\d{6,11})$/.exec(digits)?.[1];
  if (!national || (kind && /^1[5-7]/.test(national) !== (kind === 'MOBILE'))) return undefined;
  return `+49 ${national}`;
}
