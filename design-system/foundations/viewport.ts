import { forceUpdate } from '@stencil/core';
import { configure } from './children';

/** Shared by all elements: reading the window's width for each of them forces a layout each time. */
const from = (width: number) => matchMedia(`(min-width: ${width}px)`);
const ask = () => ({ tablet: from(768), desktop: from(1024), desktopMedium: from(1280), desktopLarge: from(1440) });
let limits = ask();

// while WebKit tells of a `resize`, only new queries know the new width; there this comes before anyone looks
addEventListener('resize', ({ isTrusted }) => isTrusted && (limits = ask()), { capture: true, passive: true });

export const isMobile = (): boolean => !limits.tablet.matches;
export const isTablet = (): boolean => limits.tablet.matches && !limits.desktop.matches;
export const isTabletOrSmaller = (): boolean => !limits.desktop.matches;
export const isTabletOrLarger = (): boolean => limits.tablet.matches;
export const isDesktop = (): boolean => limits.desktop.matches && !limits.desktopLarge.matches;
export const isDesktopOrLarger = (): boolean => limits.desktop.matches;
export const isDesktopMedium = (): boolean => limits.desktopMedium.matches;
export const isDesktopLarge = (): boolean => limits.desktopLarge.matches;
export const isViewportAtLeast = (width: number): boolean => from(width).matches;

interface Follower {
  readonly host: HTMLElement;
}

const followers = new Map<Follower, () => void>();
/** How often a limit has been passed, and how often it had been when an element left the page. */
let passed = 0;
const leftAt = new WeakMap<Follower, number>();

for (const limit of Object.values(limits))
  limit.addEventListener('change', () => {
    passed++;
    for (const onChange of followers.values()) onChange();
  });

/**
 * For `connectedCallback`: draws the element anew, or calls back, when the page's width passes one of the limits above;
 * also at once, if it did so while the element was off the page.
 */
export function followWidth(element: Follower, onChange: () => void = () => forceUpdate(element)): void {
  if (!element.host.isConnected) return;
  followers.set(element, onChange);
  if ((leftAt.get(element) ?? passed) !== passed) onChange();
}

/** For `disconnectedCallback`. */
export function unfollowWidth(element: Follower): void {
  followers.delete(element);
  leftAt.set(element, passed);
}

let [width, height] = [innerWidth, innerHeight];

// after all who listen: Chromium calls those first that came first, and elements listen before their code is there
addEventListener(
  'resize',
  ({ isTrusted }) => {
    if (!isTrusted) return; // a page's own: to read the size would lay out the page once more
    const size = [innerWidth, innerHeight] as const;
    setTimeout(() => ([width, height] = size));
  },
  { passive: true },
);

/** For who listens to `resize`: a phone's keyboard or address bar has come or gone, and what is on the page stays as it is. */
export const hasOnlyOtherHeight = (): boolean => innerWidth === width && innerHeight !== height;

/** The value for the present width; a missing or empty one gives the fallback, never a neighbour's. */
export function valueByBreakpoint<T>(
  fallback: T,
  values: { mobile?: T; tablet?: T; desktop?: T; desktopL?: T } | undefined,
): T {
  const width = isMobile() ? 'mobile' : isTablet() ? 'tablet' : isDesktop() ? 'desktop' : 'desktopL';
  return values?.[width] || fallback;
}

/** Keeps the attribute `container-breakpoint` on an element: the smallest of the widths that it fits into. */
export function observeContainerBreakpoints(element: Element, breakpoints: number[]): void {
  const ascending = breakpoints.toSorted((a, b) => a - b);
  const observer = new ResizeObserver(([entry]) => {
    const fitting = ascending.find((width) => entry!.contentRect.width <= width);
    // it may change the element's height, which is an error while sizes are being reported
    requestAnimationFrame(() => configure(element, { 'container-breakpoint': fitting ?? null }));
  });
  observer.observe(element);
}

/** How browsers without touch events tell of a touch screen. The last word, which none knows, only ends the list. */
const touchQuery = matchMedia(
  [...['', '-webkit-', '-moz-', '-o-', '-ms-'].map((prefix) => `(${prefix}touch-enabled)`), '(heartz)'].join(),
);
const { DocumentTouch } = window as { DocumentTouch?: typeof Document };

export const isTouchDevice = (): boolean =>
  'ontouchstart' in window || (DocumentTouch && document instanceof DocumentTouch) || touchQuery.matches;
