/** Names a login so that nobody can guess it: decimal digits from the cryptographic source. */
export const randomString = (): string => crypto.getRandomValues(new Uint32Array(2)).join('');
