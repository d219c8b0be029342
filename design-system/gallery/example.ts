import type { Family } from '../foundations/schemes/family';

type Elements = HTMLElementTagNameMap;

/** What the gallery shows of an element, and what its test draws. */
export interface Example<Tag extends keyof Elements = keyof Elements> {
  tag: Tag;
  /** The colours among which it chooses by its background. */
  family?: Family;
  props?: Partial<Elements[Tag]>;
  /** The property that shows it, if nothing is to be seen before. */
  shownBy?: keyof Elements[Tag] & string;
  /** Its children, as markup. */
  content?: string;
  /** What its properties can be: shown one value at a time. */
  variants?: { [Name in keyof Elements[Tag]]?: Elements[Tag][Name][] };
}

export const example = <Tag extends keyof Elements>(of: Example<Tag>): Example<Tag> => of;

/** The example with some properties of its own, not yet on a page. */
export function create<Tag extends keyof Elements>(
  { tag, props, content = '' }: Example<Tag>,
  more?: Partial<Elements[Tag]>,
): Elements[Tag] {
  const element = Object.assign(document.createElement(tag), props, more);
  element.innerHTML = content;
  return element;
}

/** The example as it is, then with each value of each variant. */
export const variantsOf = <Tag extends keyof Elements>({ variants = {} }: Example<Tag>): Partial<Elements[Tag]>[] => [
  {},
  ...Object.entries(variants).flatMap(([name, values]) =>
    (values as unknown[]).map((value) => ({ [name]: value }) as Partial<Elements[Tag]>),
  ),
];
