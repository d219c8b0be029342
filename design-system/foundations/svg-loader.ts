import { hostOf } from './hosts';
import { LocalStorageWorker } from './local-storage-worker';

export type SvgType = 'icon' | 'pictogram';

/** Where the sets of all versions are. */
export const iconCdn = (): string => `${hostOf('icons')}/cdn/icons`;
/** The set for a page that names none in its meta element. */
export const ICONS_VERSION = '2.33.0';

const metaElements = document.getElementsByName('nuvra-ui-icons-version');
const getSvgVersion = () => metaElements[0]?.getAttribute('content') ?? ICONS_VERSION;

const getSvgKey = (name: string, type: SvgType) => `${type}-${getSvgVersion()}-${name}`;
const getSizesKey = (type: SvgType) => `${type}-sizes-${getSvgVersion()}`;

const inSet = (path: string) => `${iconCdn()}/${getSvgVersion()}/${path}`;
const getSvgUrl = (name: string, type: SvgType) => inSet(`${type}s/${name.replace(/(?<=.)\.[^.]*$/, '')}.svg`);

/** What was fetched, by its key: here for as long as the page lives, and on the device for the next time. */
const texts = new Map<string, string>();
const drawings = new Map<string, Element>();
const names = new Map<string, string[]>();
const localStorageWorker = new LocalStorageWorker();

const read = (key: string) => texts.get(key) ?? localStorageWorker.get(key) ?? '';

function keep(key: string, text: string): void {
  texts.set(key, text);
  localStorageWorker.add(key, text);
}

/** Gives what may be kept of an answer: the empty text for one that is of no use. */
type Check = (text: string) => string | Promise<string>;

const requestsCache = new Map<string, Promise<void>>();

/** Asks once for each key. An answer counts for as long as the page lives, be it a refusal; a lost network doesn't. */
function request(key: string, url: string, check: Check, refusal: string): Promise<void> {
  let pending = requestsCache.get(key);
  if (!pending) {
    pending = load(key, url, check, refusal);
    requestsCache.set(key, pending);
  }
  return pending;
}

async function load(key: string, url: string, check: Check, refusal: string): Promise<void> {
  let text: string;
  try {
    const response = await fetch(url);
    text = response.ok ? await check(await response.text()) : '';
  } catch (error) {
    requestsCache.delete(key);
    throw error;
  }
  if (text) return keep(key, text);
  localStorageWorker.remove(key);
  throw new Error(refusal);
}

/** Some servers answer with a page when they lack the file. */
async function checkSvg(text: string): Promise<string> {
  if (/<[a-z]+/i.exec(text)?.[0] !== '<svg') return '';
  const { cleanSvg } = await import('./clean'); // a drawing that the device has kept needs no cleaner
  return cleanSvg(text);
}

function checkSizes(text: string): string {
  try {
    return JSON.parse(text) ? text : '';
  } catch {
    return '';
  }
}

/** Fetches a drawing, unless it is there already. */
export async function requestSvg(name: string, type: SvgType): Promise<void> {
  const key = getSvgKey(name, type);
  if (read(key)) return;
  await request(key, getSvgUrl(name, type), checkSvg, `Unable to fetch SVG ${type} '${name}'.`);
}

/** The drawing, to be placed once, if it was fetched. */
export function getSvg(name: string, type: SvgType): Element | undefined {
  const key = getSvgKey(name, type);
  let drawing = drawings.get(key);
  if (!drawing) {
    const template = document.createElement('template');
    template.innerHTML = read(key);
    drawing = template.content.firstElementChild ?? undefined;
    if (drawing) drawings.set(key, drawing);
  }
  return drawing?.cloneNode(true) as Element | undefined;
}

/** Shows a drawing: at once if it is there, else when it has come; nothing if it can't be had. */
export function loadSvg(name: string, type: SvgType, show: (drawing?: Element) => void): void {
  const drawing = getSvg(name, type);
  if (drawing) return show(drawing);
  requestSvg(name, type).then(
    () => show(getSvg(name, type)),
    (error: Error) => {
      console.error(error.message);
      show();
    },
  );
}

/** Puts a drawing into the box that an element has drawn for it. */
export function placeSvg(box: Element | undefined, drawing: Element | undefined): void {
  if (box && box.firstChild !== (drawing ?? null)) box.replaceChildren(...(drawing ? [drawing] : []));
}

/** Fetches the list of the drawings with their sizes, unless it is there already. */
async function requestSvgSizes(type: SvgType): Promise<void> {
  const key = getSizesKey(type);
  if (checkSizes(read(key))) return;
  const refusal = `Unable to fetch sizes metadata for SVG type '${type}'.`;
  await request(key, inSet(`metadata/${type}-sizes.json`), checkSizes, refusal);
}

/** The names of all drawings. */
export async function getAllSvgNames(type: SvgType): Promise<string[]> {
  const key = getSizesKey(type);
  let all = names.get(key);
  if (!all) {
    await requestSvgSizes(type);
    all = Object.keys(JSON.parse(read(key)) as object);
    names.set(key, all);
  }
  return all;
}
