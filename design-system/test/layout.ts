import { onTestFinished } from 'vitest';
import { page } from 'vitest/browser';
import { redrawn } from './drawn';

/** Gives the window this width until the test ends. */
export async function atWidth(width: number): Promise<void> {
  onTestFinished(() => page.viewport(390, 844));
  await page.viewport(width, 844);
  await redrawn();
}

/** Makes the window a touch device until the test ends. */
export function withTouch(): void {
  const handlers = { ontouchstart: null, ontouchend: null };
  Object.assign(window, handlers);
  onTestFinished(() => Object.keys(handlers).forEach((name) => Reflect.deleteProperty(window, name)));
}

/** Puts markup on the page, and gives its first element once all are drawn. */
export async function drawMarkup<E extends HTMLElement = HTMLElement>(markup: string): Promise<E> {
  const place = document.body.appendChild(document.createElement('div'));
  place.innerHTML = markup;
  const elements = Array.from(place.querySelectorAll<HTMLElement & { componentOnReady?(): Promise<unknown> }>('*'));
  await Promise.all(elements.map(async (element) => element.componentOnReady?.()));
  return place.firstElementChild as E;
}

/** What an element has drawn under one of the library's class names. */
export const partOf = (host: Element, name: string): HTMLElement => host.shadowRoot!.querySelector(`.nuvraui-${name}`)!;

export const boxOf = (element: Element): DOMRect => element.getBoundingClientRect();
