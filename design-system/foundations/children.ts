import { forceUpdate } from '@stencil/core';

interface Container {
  readonly host: HTMLElement;
}

/** Written by elements on themselves when they are drawn. */
const marks: (string | null)[] = ['hydrated', 'data-state'];

/**
 * For `componentWillLoad`: `read` takes in what the page has put into a container; now, and again, before the container
 * is drawn anew, when children have come, gone or changed places. With `deep` it also hears of all below them, and of
 * their texts and attributes. Whatever changes in one go is told once.
 */
export function followChildren(container: Container, read: () => void = () => {}, { deep = false } = {}): void {
  read();
  const observer = new MutationObserver((changes) => {
    const isOwn = ({ attributeName, target, type }: MutationRecord) =>
      type === 'attributes' && (target === container.host || marks.includes(attributeName));
    if (changes.every(isOwn)) return;
    read();
    forceUpdate(container);
  });
  observer.observe(container.host, { childList: true, subtree: deep, characterData: deep, attributes: deep });
}

/** A value of `null` removes the attribute; `undefined` leaves it as the page has set it. */
type Attributes = Record<string, string | number | boolean | null | undefined>;

/** Hands settings to an element of the page, if it is there. Only what changes is written. */
export function configure(child: Element | null | undefined, attributes: Attributes): void {
  if (!child) return;
  for (const [name, value] of Object.entries(attributes)) {
    if (value === null) child.removeAttribute(name);
    else if (value !== undefined && child.getAttribute(name) !== String(value)) child.setAttribute(name, String(value));
  }
}

/** Hands settings to all elements below `host` that match the selector. */
export function configureAll(host: Element, selector: string, attributes: Attributes): void {
  for (const child of host.querySelectorAll(selector)) configure(child, attributes);
}

/** Says which of the children show. Always written: the page may have set a child's property since the last time. */
export function markActive(children: Element[], isActive: (index: number) => boolean): void {
  children.forEach((child, index) => child.setAttribute('is-active', String(isActive(index))));
}

/** Whether the page has put such an element into `host`. */
export const holds = (host: Element, selector: string): boolean => host.querySelector(selector) !== null;

/** A `ref` that fills its box, once, with a copy of an element of the page. Only attributes and content travel. */
export const copyOf =
  (original: Element | null | undefined, attributes: Attributes = {}) =>
  (box?: Element): void => {
    if (original && box && !box.firstChild) configure(box.appendChild(original.cloneNode(true) as Element), attributes);
  };

/** A copy to be changed and read as markup: in a template's document no element starts, and nothing loads. */
export const inertCopyOf = <E extends Element>(original: E): E =>
  document.createElement('template').content.ownerDocument.importNode(original, true);
