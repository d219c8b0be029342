import { type VNode, forceUpdate, h } from '@stencil/core';

interface Container {
  readonly host: HTMLElement;
}

/** Written by elements on themselves when they are drawn. */
const marks: (string | null)[] = ['hydrated', 'data-state'];

/**
 * For `componentWillLoad`: `read` takes in what the page has put into a container; now, and again, before the container
 * is drawn anew, when children have come, gone or changed places. With `deep` it also hears of all below them, of
 * their texts and attributes, and of where links lead. Whatever changes in one go is told once.
 */
export function followChildren(container: Container, read: () => void = () => {}, { deep = false } = {}): void {
  const { host } = container;
  // a framework sets the address as a property, which shows only in what the link draws
  const followLinks = () => {
    for (const { shadowRoot } of host.querySelectorAll('nuvra-ui-link'))
      if (shadowRoot) observer.observe(shadowRoot, { subtree: true, attributeFilter: ['href', 'target'] });
  };
  const observer = new MutationObserver((changes) => {
    const isOwn = ({ attributeName, target, type }: MutationRecord) =>
      type === 'attributes' && (target === host || marks.includes(attributeName));
    if (changes.every(isOwn)) return;
    if (deep) followLinks();
    read();
    forceUpdate(container);
  });
  read();
  if (deep) followLinks();
  observer.observe(host, { childList: true, subtree: deep, characterData: deep, attributes: deep });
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

export const areSame = (before: Element[], now: Element[]): boolean =>
  before.length === now.length && before.every((element, index) => element === now[index]);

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

/** What has been set on one of our elements as properties. */
const propertiesOf = (element: Element) =>
  Object.entries(Object.getOwnPropertyDescriptors(Object.getPrototypeOf(element)))
    .filter(([, property]) => 'set' in property && element.localName.startsWith('nuvra-ui-'))
    .map(([name]) => [`prop:${name}`, (element as unknown as Record<string, unknown>)[name]] as const)
    .filter(([, value]) => value !== undefined && value !== null);

/** In an SVG picture `viewBox` must not become `view-box`, and `xlink:href` is a plain `href` today. */
const attributeKey = ({ localName }: Attr) => (/[A-Z]/.test(localName) ? localName : `attr:${localName}`);

/** Draws what the page has put into an element once more, where that itself must stay. Its listeners stay with it. */
export function copyOf(original: Node, { innerHTML, ...properties }: Record<string, unknown> = {}): VNode | string {
  if (!(original instanceof Element)) return original instanceof Text ? original.data : '';
  if (original.localName === 'script') return ''; // it has run, and would again
  const attributes = Array.from(original.attributes).filter(({ name }) => !marks.includes(name));
  const data = {
    ...Object.fromEntries(attributes.map((attribute) => [attributeKey(attribute), attribute.value])),
    ...Object.fromEntries(propertiesOf(original)),
    ...Object.fromEntries(Object.entries(properties).map(([name, value]) => [`prop:${name}`, value])),
  };
  if (innerHTML !== undefined) return h(original.localName, { ...data, innerHTML });
  return h(original.localName, data, ...Array.from(original.childNodes, (child) => copyOf(child)));
}

/** A copy to be changed and read as markup: in a template's document no element starts, and nothing loads. */
export const inertCopyOf = <E extends Element>(original: E): E =>
  document.createElement('template').content.ownerDocument.importNode(original, true);
