import type { Page } from '@playwright/test';
import axe from 'axe-core';
import texts from '../../assets/i18n/de.json' with { type: 'json' };
import { uncoverRadios } from '../uncover-radios';

/** What is drawn of the topmost sheet or else of the page, shadow trees included. */
interface Survey {
  /** All that is read or read out: texts, values of fields, names and hints. */
  words: string[];
  /** What reaches over the edge of the screen. */
  tooWide: string[];
  /** Texts that are cut short, or lie upon the text before them. */
  crammed: string[];
  /** The app's icons that a screen reader calls by the name of their file. */
  rawIcons: string[];
  /** Radio buttons of which a screen reader doesn't say what they choose. */
  namelessChoices: string[];
  /** The levels of the headings, in their order. */
  outline: number[];
  /** Placeholders, spinners, and elements and pictures that have not loaded. */
  unfinished: string[];
}

/** Runs in the browser, and so can use nothing from outside itself. */
function takeSurvey(): Survey {
  const survey: Survey = {
    words: [],
    tooWide: [],
    crammed: [],
    rawIcons: [],
    namelessChoices: [],
    outline: [],
    unfinished: [],
  };
  /** The lines of the text before, in the same layer. */
  let linesBefore: DOMRect[] = [];
  const nameOf = (element: Element): string => {
    const { host } = element.getRootNode() as Partial<ShadowRoot>;
    return `${host ? `${nameOf(host)} ` : ''}${[element.localName, ...element.classList].slice(0, 2).join('.')}`;
  };
  const sticksOut = ({ left, right, height }: DOMRect) => height > 1 && (left < -1 || right > innerWidth + 1);
  const isUnfinished = (element: Element) =>
    element.matches('ion-skeleton-text, ion-spinner, [aria-busy=true]') ||
    (/^(ion|nuvra-ui)-/.test(element.localName) && !element.matches(':defined, ion-router-outlet, ion-tabs')) ||
    (element.localName.startsWith('nuvra-ui-') && !element.matches('[hydrated]')) ||
    (element instanceof HTMLImageElement && element.loading !== 'lazy' && !element.naturalWidth);
  const isRawIcon = (element: Element) =>
    element.matches('nuvra-ui-icon:not([aria-hidden=true], [aria-hidden=true] *)') &&
    element.getRootNode() === document &&
    element.ariaLabel === (element as Element & { name?: string }).name;
  const isNamelessChoice = (element: Element) =>
    element.matches('[role=radiogroup], fieldset:has([type=radio])') &&
    !element.matches('[aria-label]:not([aria-label=""]), [aria-labelledby], :has(> legend)');
  const liesUpon = (a: DOMRect, b: DOMRect) =>
    Math.min(a.right, b.right) - Math.max(a.left, b.left) > 3 &&
    Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > a.height / 3;
  /** What scrolls or floats lies over other texts, or under them. */
  const isLayer = ({ overflowY, position }: CSSStyleDeclaration) =>
    overflowY !== 'visible' || !/static|relative/.test(position);
  /** A slider or a table may hold more than fits. A page may not. */
  const scrollsSideways = (element: Element, { overflowX }: CSSStyleDeclaration) =>
    element.matches(':has(> .swiper-wrapper)') || (/auto|scroll/.test(overflowX) && !element.matches('.inner-scroll'));
  const drawnChildren = (element: Element) => {
    const slotted = element instanceof HTMLSlotElement ? element.assignedNodes() : [];
    return slotted.length ? slotted : [...(element.shadowRoot ?? element).childNodes];
  };

  function visitText(text: Text, seen: boolean, measured: boolean): void {
    if (!text.data.trim()) return;
    survey.words.push(text.data.trim());
    const range = new Range();
    range.selectNode(text);
    if (measured && sticksOut(range.getBoundingClientRect())) survey.tooWide.push(`"${text.data.trim()}"`);
    const lines = [...range.getClientRects()].filter(({ height }) => seen && height > 1);
    if (lines.some((line) => linesBefore.some((other) => liesUpon(line, other))))
      survey.crammed.push(`"${text.data.trim()}"`);
    if (lines.length) linesBefore = lines;
  }

  function visit(element: Element, measured: boolean): void {
    const style = getComputedStyle(element);
    if (style.display === 'none' || element.matches('ion-refresher')) return;
    if (isUnfinished(element)) survey.unfinished.push(nameOf(element));
    for (const name of ['aria-label', 'aria-valuetext', 'placeholder', 'title', 'alt'])
      survey.words.push(element.getAttribute(name) ?? '');
    if (element.matches('input:not([type=radio], [type=checkbox], [type=hidden]), textarea'))
      survey.words.push((element as HTMLInputElement).value);
    if (/^h[1-6]$/.test(element.localName)) survey.outline.push(Number(element.localName[1]));
    if (isNamelessChoice(element)) survey.namelessChoices.push(nameOf(element));
    if (isRawIcon(element)) survey.rawIcons.push(element.ariaLabel!);
    const seen = style.visibility === 'visible';
    // WebKit misplaces a drawing that is zoomed; what it stands in tells as much
    const tooWide = measured && seen && !(element instanceof SVGElement) && sticksOut(element.getBoundingClientRect());
    if (tooWide) survey.tooWide.push(nameOf(element));
    const mayBeCut = style.textOverflow === 'ellipsis';
    if (mayBeCut && element.scrollWidth > element.clientWidth + 1) survey.crammed.push(nameOf(element));
    const within = measured && !tooWide && !scrollsSideways(element, style) && !mayBeCut;
    if (isLayer(style)) linesBefore = [];
    for (const child of drawnChildren(element))
      if (child instanceof Element) visit(child, within);
      else if (child instanceof Text) visitText(child, seen, within && seen);
    if (isLayer(style)) linesBefore = [];
  }

  visit([...document.querySelectorAll('ion-modal')].at(-1) ?? document.body, true);
  return survey;
}

/** Codes of the backends are text keys too, but "kWh" stands for itself. */
const plainKeys = Object.entries(texts).flatMap(([key, text]) => (typeof text === 'string' && text !== key ? key : []));
const slips = new RegExp(
  [
    String.raw`\b(${Object.keys(texts).join('|')})\.[A-Za-z]`,
    String.raw`\b(${plainKeys.join('|')})\b(?! [A-Z]{2})`, // licences are written in capitals
    String.raw`\b[A-Z]{2,}[._][A-Z]{2,}`,
    String.raw`undefined|NaN|\bnull\b(?! and void)|Invalid Date|\[object |\{\{`,
  ].join('|'),
);

/** Text keys, codes and the names of missing values that stand on the screen. */
export async function slipsOn(page: Page): Promise<string[]> {
  return (await page.evaluate(takeSurvey)).words.filter((text) => slips.test(text));
}

/** For `expect.poll`, whose own pauses soon grow to a second. */
export const soon = { intervals: [50] };

export async function unfinished(page: Page): Promise<string[]> {
  return (await page.evaluate(takeSurvey)).unfinished;
}

/** Makes all texts as large as the phone's owner wants them; the app then has the class. */
export async function setTextSize(page: Page, size: '100%' | '200%'): Promise<void> {
  await page.evaluate((wanted) => {
    for (const { style } of [document.documentElement, document.body]) style.setProperty('text-size-adjust', wanted);
  }, size);
  await page.locator(size === '100%' ? 'html:not(.large-text)' : 'html.large-text').waitFor();
}

/** Which texts are not to be read in full. */
export async function unreadable(page: Page): Promise<string[]> {
  const { tooWide, crammed } = await page.evaluate(takeSurvey);
  return [...tooWide, ...crammed];
}

/** Serious findings only. The colours are the supplier's, and not ours to judge. */
async function barriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(
      [...document.querySelectorAll('ion-modal')].at(-1) ?? document,
      { iframes: false, resultTypes: ['violations'], rules: { 'color-contrast': { enabled: false } } },
    );
    return violations.flatMap(({ id, nodes }) =>
      nodes
        .filter(({ impact }) => impact === 'serious' || impact === 'critical')
        .map(({ target, html }) => `${id}: ${target.flat().join(' ')} ${html.slice(0, 120)}`),
    );
  });
}

/** One heading of the first level comes first, and none skips a level. */
const isInOrder = (outline: number[]) =>
  outline.every((level, place) => (place ? level > 1 && level <= outline[place - 1]! + 1 : level === 1));

/** Whatever is wrong with the screen as it stands. */
export async function flaws(page: Page): Promise<string[]> {
  await page.evaluate(uncoverRadios);
  const { words, tooWide, rawIcons, namelessChoices, outline } = await page.evaluate(takeSurvey);
  return [
    ...(isInOrder(outline) ? [] : [`levels of the headings: ${outline.join(', ')}`]),
    ...words.filter((text) => slips.test(text)).map((text) => `not for customers: ${text}`),
    ...tooWide.map((name) => `too wide: ${name}`),
    ...rawIcons.map((name) => `read out as it is: ${name}`),
    ...namelessChoices.map((name) => `without a name: ${name}`),
    ...(await barriers(page)),
  ];
}

/** Names of icons in what Chrome tells a screen reader. Playwright's own names leave out much of the shadow trees. */
export async function iconsReadOut(page: Page): Promise<string[]> {
  const protocol = await page.context().newCDPSession(page);
  const { nodes } = await protocol.send('Accessibility.getFullAXTree');
  await protocol.detach();
  return nodes.flatMap(({ ignored, role, name }) => {
    const text = String(name?.value ?? '');
    const isIcon = /\b[a-z]+_[a-z_]+\b/.test(text) || (role?.value === 'image' && /^[a-z ]+$/.test(text));
    return isIcon && !ignored ? `read out by the name of an icon: ${text}` : [];
  });
}

/** A list that grows with each line in the console and each uncaught fault. */
export function watchConsole(page: Page): string[] {
  const lines: string[] = [];
  page.on('console', (line) => lines.push(`${line.type()}: ${line.text()}`));
  page.on('pageerror', (error) => lines.push(`fault: ${error.message}`));
  return lines;
}
