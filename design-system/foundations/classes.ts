type Name = string | false | null | undefined;

const namesIn = (names: Name[]) => names.flatMap((name) => (name || '').split(' ')).filter((name) => name);

/** A `class` value: each name gets the library's prefix, except the scope classes that Stencil gives. */
export const classes = (...names: Name[]): string | undefined =>
  namesIn(names)
    .map((name) => (name.includes('sc-nuvra-ui') ? name : `nuvraui-${name}`))
    .join(' ') || undefined;

/** The `data-state` of an element itself, for its own style sheet. Its `class` belongs to the page. */
export const states = (...names: Name[]): string | undefined => namesIn(names).join(' ') || undefined;
