import type { RollupPlugin } from './common-chunk';

/** What the runtime does in place of its own: [its code, ours]. */
const changes = [
  // this would pass what the page has set for a default; the instance has it anyway
  ['        instance[memberName] = hostRef.$instanceValues$.get(memberName);\n', ''],
  // the first element of a kind tells the defaults of all; one that was given nothing before it loaded gets them too
  [
    '  const areBothNaN =',
    `  if (cmpMeta.$members$[propName][0] & 31) {
    const defaults = (cmpMeta.$defaults$ ??= {});
    if (flags & 8) defaults[propName] ??= newVal;
    else newVal = newVal ?? defaults[propName] ?? newVal;
  }
  const areBothNaN =`,
  ],
  ['|| oldVal === void 0) && didValueChange', '|| oldVal == null) && didValueChange'],
  // the page may have written "false"; taken away, it would say the default
  [
    '&& !isEnumeratedAttribute(memberName)',
    "&& elm.getAttribute(memberName) !== 'false' && !isEnumeratedAttribute(memberName)",
  ],
  // an attribute that the element itself takes back, since its property has become false, says nothing
  [
    '          if (isBooleanTarget) {',
    `          if (isBooleanTarget && newValue === null) {
            if (this[propName] === false && oldValue !== 'false') return;
            newValue = cmpMeta.$defaults$ ? (cmpMeta.$defaults$[propName] ?? false) : void 0;
          } else if (isBooleanTarget) {`,
  ],
] as const;

function fillIn(runtime: string): string {
  for (const [theirs, ours] of changes) {
    if (runtime.split(theirs).length !== 2) throw new Error(`Stencil's runtime has changed: ${theirs.trim()}`);
    runtime = runtime.replace(theirs, () => ours);
  }
  return runtime;
}

/**
 * A property that is set to `null` or `undefined`, or whose attribute goes, has its default again, as frameworks expect
 * it. Stencil would leave it without a value, and each element had to fill in its defaults wherever it reads them.
 */
export const propertyDefaults: RollupPlugin = {
  name: 'property-defaults',
  transform: (code: string, id: string) =>
    id.includes('/@stencil/core/internal/client/index.js') ? { code: fillIn(code), map: null } : null,
};
