import type { Family } from '../foundations/schemes/family';

type Elements = HTMLElementTagNameMap;

/** What the gallery shows of an element, and what its test draws. */
export interface Example<Tag extends keyof Elements = keyof Elements> {
  tag: Tag;
  /** The colours among which it chooses by its background. */
  family?: Family;
  props?: Partial<Elements[Tag]>;
  /** Attributes that no property stands for. */
  attributes?: Record<string, string>;
  /** The property that shows it, if nothing is to be seen before. */
  shownBy?: keyof Elements[Tag] & string;
  /** It needs the window's width: the backgrounds stand one below the other. */
  wide?: boolean;
  /** It holds on to the window's edges: a box of this height in px stands in for the window. */
  windowHeight?: number;
  /** The roles of what it must stand in to be understood by a screen reader, outermost first. */
  within?: string[];
  /** Its children, as markup. */
  content?: string;
  /** What its properties can be: shown one value at a time. */
  variants?: { [Name in keyof Elements[Tag]]?: Elements[Tag][Name][] };
}

export const example = <Tag extends keyof Elements>(of: Example<Tag>): Example<Tag> => of;

/** The example with some properties of its own, not yet on a page. */
export function create<Tag extends keyof Elements>(
  { tag, props, attributes = {}, content = '' }: Example<Tag>,
  more?: Partial<Elements[Tag]>,
): Elements[Tag] {
  const element = Object.assign(document.createElement(tag), props, more);
  for (const [name, value] of Object.entries(attributes)) element.setAttribute(name, value);
  element.innerHTML = content;
  return element;
}

/** A place on the page with the roles that the example needs around it. */
export function placeFor({ within = [] }: Pick<Example, 'within'>): HTMLElement {
  let place = document.body;
  for (const role of within)
    place = place.appendChild(Object.assign(document.createElement('div'), { role, title: role }));
  return place;
}

/** The example as it is, then with each value of each variant. */
export const variantsOf = <Tag extends keyof Elements>({ variants = {} }: Example<Tag>): Partial<Elements[Tag]>[] => [
  {},
  ...Object.entries(variants).flatMap(([name, values]) =>
    (values as unknown[]).map((value) => ({ [name]: value }) as Partial<Elements[Tag]>),
  ),
];
