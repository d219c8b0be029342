import type { RollupPlugin } from './common-chunk';

/** [its code, ours] */
type Change = readonly [theirs: string, ours: string];

/**
 * A property that is set to `null` or `undefined`, or whose attribute goes, has its default again, as frameworks expect
 * it. Stencil would leave it without a value, and each element had to fill in its defaults wherever it reads them.
 */
const propertyDefaults: Change[] = [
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
];

/**
 * A file that got lost is asked for once more. An element that can't be drawn even so shows its content as it is, and
 * neither a page nor a form waits for it any longer.
 */
const lostFiles: Change[] = [
  ['[hydrated]{visibility:inherit}', '[hydrated],[data-lost]{visibility:inherit}'],
  [
    'Cstr = await CstrImport;',
    `Cstr = await CstrImport ??
            await new Promise((later) => setTimeout(later, 1000)).then(() => loadModule(cmpMeta, hostRef));`,
  ],
  [
    '        if (!Cstr) {\n',
    `        if (Cstr && hostRef.$loadRetryCount$) showContent(elm, false);
        if (!Cstr) {
          showContent(elm, true);
          hostRef.$onReadyResolve$(elm);
          hostRef.$onInstanceResolve$(elm);\n`,
  ],
  [
    'var initializeComponent =',
    `var showContent = (elm, isShown) => {
  const slots = Array.from(isShown ? new Set(['', ...Array.from(elm.children, (child) => child.slot)]) : [], (name) =>
    Object.assign(document.createElement('slot'), { name }));
  elm.shadowRoot?.replaceChildren(...slots);
  elm.toggleAttribute('data-lost', isShown);
  elm['s-rc']?.forEach((start) => start()); // what stands in it waits for it
  elm['s-rc'] = void 0;
};
var initializeComponent =`,
  ],
];

/** `experimentalSlotFixes` brings a `cloneNode` for the whole page that leaves out elements in a copy. */
const nativeCopies: Change[] = [['cloneNodeFix: true', 'cloneNodeFix: false']];

/** By file. */
const changes: Record<string, Change[]> = {
  '/internal/client/index.js': [...propertyDefaults, ...lostFiles],
  '/internal/app-data': nativeCopies,
};

function fillIn(runtime: string, changesOfFile: Change[]): string {
  for (const [theirs, ours] of changesOfFile) {
    if (runtime.split(theirs).length !== 2) throw new Error(`Stencil's runtime has changed: ${theirs.trim()}`);
    runtime = runtime.replace(theirs, () => ours);
  }
  return runtime;
}

/** What Stencil's runtime does in place of its own. */
export const runtimeChanges: RollupPlugin = {
  name: 'runtime-changes',
  transform(code: string, id: string) {
    const file = Object.keys(changes).find((path) => id.includes(`@stencil/core${path}`));
    return file ? { code: fillIn(code, changes[file]!), map: null } : null;
  },
};
