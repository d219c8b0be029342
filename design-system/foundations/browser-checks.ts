/** Where browsers differ in ways that no test of a feature tells. */
export const BrowserChecks = {
  /** Other browsers name Safari too, but also themselves. */
  isSafari: (): boolean => /^(?!.*(?:chrom|android|crios|fxios|edg)).*safari/i.test(navigator.userAgent),
  /** An iPad calls itself a Mac; only its touch screen gives it away. */
  isIosMobileDevice: (): boolean =>
    /iPhone|iPad|iPod/.test(navigator.userAgent) ||
    (navigator.userAgent.includes('Macintosh') && navigator.maxTouchPoints > 1),
  /** The engine can't blur what lies behind an element. */
  needsBlurFallback: (): boolean =>
    !CSS.supports('(backdrop-filter: blur(1px)) or (-webkit-backdrop-filter: blur(1px))'),
};
