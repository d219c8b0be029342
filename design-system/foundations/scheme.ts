import { forceUpdate } from '@stencil/core';
import { parentOf } from './dom';
import type { Family, SchemeOf, SchemeRecord } from './schemes/family';

/** An element with colours: it takes the scheme it is given, else the one that suits its background. */
interface Themed {
  readonly host: HTMLElement;
  readonly scheme?: string;
}

const isBackground = (element: Element) => element.localName === 'nuvra-ui-background';

/** The token of the background that `node` stands on. `passing` hears of the elements on the way that may state one. */
export function findInnerBackground(node: Node, passing?: (above: Element) => void): string | undefined {
  for (let up = parentOf(node); up; up = parentOf(up)) {
    if (!(up instanceof Element)) continue;
    const inner = up.getAttribute('inner-background');
    if (inner !== null || up.localName.startsWith('nuvra-ui-')) passing?.(up);
    if (inner !== null) return inner.replace('-darkgrey', '-red').replace('-active', '').replace('-dark', '');
    if (up === document.body) return 'nuvra-white';
    // its property is there before it is drawn, its attribute and its default only after
    if (isBackground(up)) return (up as Element & { color?: string }).color ?? 'nuvra-white';
  }
  return undefined;
}

/** The name of the scheme that suits a background, given by its token. */
export function findSchemeName(background: string | undefined, { on }: Family): string {
  const color = background?.replace('nuvra-', '') as keyof typeof on;
  return (Object.hasOwn(on, color) && on[color]) || on.default;
}

const chosen = new WeakMap<Element, { asked?: string; record: SchemeRecord }>();

/** What stands on a background chooses again when that one changes, or is drawn only now. */
const followed = new WeakSet<Element>();
const backgrounds = new MutationObserver((changes) => {
  for (const background of new Set(changes.map(({ target }) => target as Element))) chooseAgainOn(background);
});

function follow(background: Element): void {
  if (followed.has(background)) return;
  followed.add(background);
  backgrounds.observe(background, { attributeFilter: ['inner-background', 'color'] });
}

function chooseAgainOn(background: Element): void {
  for (const element of [...background.children, ...(background.shadowRoot?.children ?? [])]) {
    if (chosen.delete(element)) forceUpdate(element);
    if (!element.hasAttribute('inner-background') && !isBackground(element)) chooseAgainOn(element);
  }
}

function choose({ host, scheme }: Themed, family: Family): SchemeRecord {
  if (scheme && Object.hasOwn(family.schemes, scheme)) return family.schemes[scheme]!;
  return family.schemes[findSchemeName(findInnerBackground(host, follow), family)]!;
}

/** The element's scheme: chosen at the first call, and again after a change of `scheme` or of its background. */
export function chooseScheme<F extends Family>(element: Themed, family: F): SchemeOf<F> {
  const { host, scheme: asked } = element;
  let choice = chosen.get(host);
  if (!choice || choice.asked !== asked) chosen.set(host, (choice = { asked, record: choose(element, family) }));
  return choice.record as SchemeOf<F>;
}

/** A role without a value gets an invalid word, so that no outer variable of that name shines through. */
const written = (value: SchemeRecord[string]) =>
  typeof value === 'string' && value.startsWith('nuvra-') ? `var(--${value})` : String(value ?? 'none-given');

/** The sheets that stand behind an element's own: the one of its scheme, shared by all who wear it, and one of its own. */
const ours = new WeakSet<CSSStyleSheet>();
const schemeSheets = new WeakMap<SchemeRecord, CSSStyleSheet>();
const ownSheets = new WeakMap<HTMLElement, CSSStyleSheet>();

function newSheet(variables = ''): CSSStyleSheet {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(`:host { ${variables} }`);
  ours.add(sheet);
  return sheet;
}

/** Most elements never need a sheet of their own. */
const noneOwn = newSheet();

function buildSchemeSheet(record: SchemeRecord): CSSStyleSheet {
  let sheet = schemeSheets.get(record);
  if (!sheet) {
    const variables = Object.entries(record).map(([role, value]) => `--${role}: ${written(value)};`);
    schemeSheets.set(record, (sheet = newSheet(variables.join(' '))));
  }
  return sheet;
}

/**
 * Writes the element's scheme as style variables. Its place is the top of `render`: Stencil has just adopted the
 * component's sheet, and nothing is drawn yet.
 */
export function writeScheme<F extends Family>(element: Themed, family: F): SchemeOf<F> {
  const record = chooseScheme(element, family);
  const root = element.host.shadowRoot;
  if (!root) {
    for (const [role, value] of Object.entries<SchemeRecord[string]>(record))
      setCssVariable(element.host, `--${role}`, written(value));
    return record;
  }
  const sheet = buildSchemeSheet(record);
  if (!root.adoptedStyleSheets.includes(sheet))
    root.adoptedStyleSheets = [
      ...root.adoptedStyleSheets.filter((worn) => !ours.has(worn)),
      sheet,
      ownSheets.get(element.host) ?? noneOwn,
    ];
  return record;
}

/** Sets a style variable of this one element, such as a measured width. Rules of the page still win, if it has a shadow tree. */
export function setCssVariable(host: HTMLElement, name: `--${string}`, value: string): void {
  const root = host.shadowRoot;
  if (!root) return host.style.setProperty(name, value);
  let sheet = ownSheets.get(host);
  if (!sheet) {
    ownSheets.set(host, (sheet = newSheet()));
    root.adoptedStyleSheets = [...root.adoptedStyleSheets.filter((worn) => worn !== noneOwn), sheet];
  }
  const { style } = sheet.cssRules[0] as CSSStyleRule;
  if (style.getPropertyValue(name) === value) return;
  style.setProperty(name, value);
  sheet.replaceSync(`:host { ${style.cssText} }`); // WebKit draws no changed rule of a sheet that began empty
}

/** The value that a style variable has on an element. */
export const readCssVariable = (element: Element, name: `--${string}`): string =>
  getComputedStyle(element).getPropertyValue(name);
