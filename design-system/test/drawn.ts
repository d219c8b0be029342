import { vi } from 'vitest';
import { members } from './members';

/** All that an element draws, in the shadow trees of the elements inside it too. */
export function drawnBy(element: Element): Element[] {
  const inside = Array.from((element.shadowRoot ?? element).querySelectorAll('*'));
  return inside.flatMap((inner) => [inner, ...(inner.shadowRoot ? drawnBy(inner) : [])]);
}

/** An element with all that stands in it, and all that these draw. */
export const drawnWithin = (element: Element): Element[] =>
  [element, ...element.querySelectorAll('*')].flatMap((inner) => [inner, ...drawnBy(inner)]);

/** Where a missing value was written out: "null%", `class="size-undefined"`. */
export function blanksIn(element: Element): string[] {
  const written = [element, ...drawnBy(element)].flatMap((inner) => [
    ...Array.from(inner.attributes, ({ name, value }) => `${name}="${value}"`),
    inner.childElementCount ? '' : (inner.textContent ?? ''),
  ]);
  return written.filter((text) => /\b(?:null|undefined|NaN)(?:\b|px)/.test(text));
}

/** The public properties of an element of the library. */
export const propertiesOf = (tag: string): string[] =>
  Object.entries(members[tag]!).flatMap(([kind, names]) => (kind === 'method' ? [] : names.split(' ')));

/** Long enough for a change to be drawn, by the elements inside too. */
export async function redrawn(): Promise<void> {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
}

/** What elements throw from now on: Stencil catches it and writes it to the console. */
export function watchFaults(): () => unknown[] {
  const log = vi.spyOn(console, 'error');
  return () => log.mock.calls.map(([fault]) => fault).filter((fault) => fault instanceof Error);
}
