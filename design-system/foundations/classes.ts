/** A `class` value: each name gets the library's prefix, except the scope classes that Stencil gives. */
export function classes(...names: (string | false | null | undefined)[]): string | undefined {
  const prefixed = names
    .flatMap((name) => (name || '').split(' '))
    .filter((name) => name)
    .map((name) => (name.includes('sc-nuvra-ui') ? name : `nuvraui-${name}`));
  return prefixed.join(' ') || undefined;
}
