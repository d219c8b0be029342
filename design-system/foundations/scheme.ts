import { forceUpdate } from '@stencil/core';
import { parentOf } from './dom';
import type { Family, SchemeOf, SchemeRecord } from './schemes/family';

/** An element with colours: it takes the scheme it is given, else the one that suits its background. */
interface Themed {
  readonly host: HTMLElement;
  readonly scheme?: string;
}

type Drawn = Element & { componentOnReady(): Promise<unknown> };

/** The token of the background that `node` stands on. `undrawn` hears of elements on the way that may yet state one. */
export function findInnerBackground(node: Node, undrawn?: (above: Drawn) => void): string | undefined {
  for (let up = parentOf(node); up; up = parentOf(up)) {
    if (!(up instanceof Element)) continue;
    const inner = up.getAttribute('inner-background');
    if (inner !== null) return inner.replace('-darkgrey', '-red').replace('-active', '').replace('-dark', '');
    if (up === document.body) return 'nuvra-white';
    // its property is there before it is drawn, its attribute and its default only after
    if (up.localName === 'nuvra-ui-background') return (up as Element & { color?: string }).color ?? 'nuvra-white';
    if (up.localName.startsWith('nuvra-ui-') && up.shadowRoot?.childNodes.length === 0) undrawn?.(up as Drawn);
  }
  return undefined;
}

/** The name of the scheme that suits a background, given by its token. */
export function findSchemeName(background: string | undefined, { on }: Family): string {
  const color = background?.replace('nuvra-', '') as keyof typeof on;
  return (Object.hasOwn(on, color) && on[color]) || on.default;
}

/** Waited for once: the shadow tree of some elements stays empty. */
const ready = new WeakSet<Element>();

function choose(element: Themed, family: Family): SchemeRecord {
  const asked = element.scheme;
  if (asked && Object.hasOwn(family.schemes, asked)) return family.schemes[asked]!;
  // Stencil draws a container before its content, unless an Ionic element between them was there first.
  const again = (above: Drawn) => {
    if (ready.has(above)) return;
    void above.componentOnReady().then(() => {
      ready.add(above);
      if (chosen.delete(element)) forceUpdate(element);
    });
  };
  return family.schemes[findSchemeName(findInnerBackground(element.host, again), family)]!;
}

const chosen = new WeakMap<Themed, { asked?: string; record: SchemeRecord }>();

/** The element's scheme: chosen at the first call, and again after a change of `scheme`. */
export function chooseScheme<F extends Family>(element: Themed, family: F): SchemeOf<F> {
  let choice = chosen.get(element);
  if (!choice || choice.asked !== element.scheme)
    chosen.set(element, (choice = { asked: element.scheme, record: choose(element, family) }));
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
