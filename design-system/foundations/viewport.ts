/** Shared by all elements: reading the window's width for each of them forces a layout each time. */
const from = (width: number) => matchMedia(`(min-width: ${width}px)`);
const tablet = from(768);
const desktop = from(1024);
const desktopMedium = from(1280);
const desktopLarge = from(1440);

export const isMobile = (): boolean => !tablet.matches;
export const isTablet = (): boolean => tablet.matches && !desktop.matches;
export const isTabletOrSmaller = (): boolean => !desktop.matches;
export const isTabletOrLarger = (): boolean => tablet.matches;
export const isDesktopOrLarger = (): boolean => desktop.matches;
export const isDesktopMedium = (): boolean => desktopMedium.matches;
export const isDesktopLarge = (): boolean => desktopLarge.matches;
export const isViewportAtLeast = (width: number): boolean => from(width).matches;

/** Calls back when the page's width passes one of the limits above. The answer ends it. */
export function onBreakpoint(callback: () => void): () => void {
  const limits = [tablet, desktop, desktopMedium, desktopLarge];
  for (const limit of limits) limit.addEventListener('change', callback);
  return () => limits.forEach((limit) => limit.removeEventListener('change', callback));
}

/** The value for the present width; a missing or empty one gives the fallback, never a neighbour's. */
export function valueByBreakpoint<T>(
  fallback: T,
  values: { mobile?: T; tablet?: T; desktop?: T; desktopL?: T } | undefined,
): T {
  const width = isMobile() ? 'mobile' : isTablet() ? 'tablet' : isDesktopLarge() ? 'desktopL' : 'desktop';
  return values?.[width] || fallback;
}

/** Keeps the class `container-breakpoint-<n>` on an element: n is the smallest of the widths that it fits into. */
export function observeContainerBreakpoints(element: Element, breakpoints: number[]): void {
  const ascending = breakpoints.toSorted((a, b) => a - b);
  const observer = new ResizeObserver(([entry]) => {
    const fitting = ascending.find((width) => entry!.contentRect.width <= width);
    // the class may change the element's height, which is an error while sizes are being reported
    requestAnimationFrame(() => {
      for (const width of ascending) element.classList.toggle(`container-breakpoint-${width}`, width === fitting);
    });
  });
  observer.observe(element);
}

export const isTouchDevice = (): boolean => 'ontouchstart' in window;
