import animateScrollTo, { type IUserOptions } from 'animated-scroll-to';

interface ScrollTarget extends Pick<
  IUserOptions,
  'speed' | 'minDuration' | 'maxDuration' | 'cancelOnUserAction' | 'easing'
> {
  scrollContainer?: HTMLElement | Window;
  targetPosition?: 'start' | 'center' | 'end';
  direction?: 'vertically' | 'horizontally';
  offset?: number;
  /** The container's first item, from which positions are measured. */
  firstChild?: Element;
}

const easeInOut = (time: number) => (time < 0.5 ? 2 * time * time : (4 - 2 * time) * time - 1);

/** Where the content of a container begins, as far as it has been scrolled by now. */
function originOf(container: HTMLElement | Window, sideways: boolean): number {
  if (!(container instanceof HTMLElement)) return -(sideways ? container.scrollX : container.scrollY);
  const { left, top } = container.getBoundingClientRect();
  return sideways ? left - container.scrollLeft : top - container.scrollTop;
}

/** Scrolls, animated, until the element stands where it should; false when another scroll came in between. */
export function scrollToElement(
  element: HTMLElement,
  {
    scrollContainer = window,
    targetPosition = 'start',
    direction = 'vertically',
    offset = 0,
    firstChild,
    ...timing
  }: ScrollTarget = {},
): Promise<boolean> {
  const options: IUserOptions = {
    speed: 650,
    minDuration: 250,
    maxDuration: 1500,
    cancelOnUserAction: false,
    easing: easeInOut,
    ...timing,
    elementToScroll: scrollContainer,
  };
  const sideways = direction === 'horizontally';
  if (!sideways && targetPosition === 'start') return animateScrollTo(element, { ...options, verticalOffset: offset });

  const box = (of: Element) => {
    const { left, top, width, height } = of.getBoundingClientRect();
    return sideways ? { start: left, size: width } : { start: top, size: height };
  };
  const { start, size } = box(element);
  const room =
    scrollContainer instanceof Element ? box(scrollContainer).size : sideways ? window.innerWidth : window.innerHeight;
  const position = start - (firstChild ? box(firstChild).start : originOf(scrollContainer, sideways));
  const target = position + offset + { start: 0, center: (size - room) / 2, end: size - room }[targetPosition];
  return animateScrollTo(sideways ? [target, null] : [null, target], options);
}

/** Brings an entry to the middle of a row that scrolls sideways. */
export function centreIn(
  strip: HTMLElement | undefined,
  entries: Element[],
  entry: HTMLElement | undefined,
  offset = 0,
): void {
  // a scroll holds back keys and taps while it runs, even one that leads nowhere
  if (!strip || !entry || strip.scrollWidth <= strip.clientWidth) return;
  void scrollToElement(entry, {
    scrollContainer: strip,
    targetPosition: 'center',
    direction: 'horizontally',
    firstChild: entries[0],
    offset,
  });
}
