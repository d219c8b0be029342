import '../../app/fonts.css';
import '../foundations/tokens.css';

type Drawn = HTMLElement & { componentOnReady(): Promise<unknown> };

/** Waits until an element is drawn for the first time. */
export const ready = (element: HTMLElement): Promise<unknown> => (element as Drawn).componentOnReady();

/** Puts an element on the page, or into another, and waits until it is drawn. */
export async function draw<E extends HTMLElement>(element: E, on: ParentNode = document.body): Promise<E> {
  on.append(element);
  await ready(element);
  return element;
}

/** An element of the library, drawn. */
export const render = <K extends keyof HTMLElementTagNameMap>(
  tag: K,
  props: Partial<HTMLElementTagNameMap[K]> = {},
): Promise<HTMLElementTagNameMap[K]> => draw(Object.assign(document.createElement(tag), props));
