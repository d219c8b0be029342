/** Browsers skip blanks and control characters where they read the kind of an address. */
const isScript = (address: string) => /^(?:javascript|vbscript|data):/i.test(address.replace(/[^!-~]/g, ''));

/** An address from outside, if it may be followed: none where it is empty, or would run script. */
export const safeAddress = (address: string | null | undefined): string | undefined =>
  address && !isScript(address) ? address : undefined;

/** The `rel` of a link: a new window learns nothing of the page that has opened it. */
export const relFor = (target: string | undefined): string | undefined =>
  target === '_blank' ? 'noopener noreferrer' : undefined;
