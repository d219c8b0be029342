import type { Locator, Page } from '@playwright/test';
import type { Control } from '../../sandbox/control';
import { openApp, startAs } from '../sign-in';

export interface Phone {
  page: Page;
  control: Control;
}

/** One thing that a customer does; `here` is the screen on which she does it. */
export type Step = (phone: Phone & { here: Locator }) => Promise<unknown>;

export interface Screen {
  /** Unique within its area. */
  name: string;
  /** The selector of its component. */
  root: string;
  /** A page is left by its back button and a sheet by Escape; a view (a tab, a segment, a step) simply gives way. */
  kind: 'page' | 'sheet' | 'view';
  /** What leads to it from the screen under which it is listed. */
  steps: Step[];
  /** What stands on it once its data are there. */
  shows: (string | RegExp)[];
  /** The text to tap on a page without a back button, or on a sheet that wants an answer and so ignores Escape. */
  closedBy?: string;
  /** The screens that it leads to. */
  next?: Screen[];
}

/** Screens that one customer can see in one sitting, in their order. */
export interface Area {
  name: string;
  /** Who is signed in; without one the area begins at the start of the app. */
  customer?: string;
  /** Sets the outside world up before the app starts. */
  prepare?: (phone: Phone) => Promise<unknown>;
  /** The app has never been started: pass it on to `test.use`. */
  firstStart?: boolean;
  screens: Screen[];
}

/** A screen, and the screens that lead to it, itself last. */
export interface Stop {
  screen: Screen;
  way: Screen[];
}

export function stopsOf({ screens }: Pick<Area, 'screens'>, before: Screen[] = []): Stop[] {
  return screens.flatMap((screen) => {
    const way = [...before, screen];
    return [{ screen, way }, ...stopsOf({ screens: screen.next ?? [] }, way)];
  });
}

/** Pages that were left stay in the document, hidden. */
export const rootOf = (page: Page, { root }: Screen) => page.locator(root).filter({ visible: true }).last();

/**
 * Else a screen reader tells nothing of a page or a sheet that has opened, and the next key begins anywhere. A view may
 * leave the focus on what has led to it.
 */
export const holdsFocus = (page: Page, screen: Screen) =>
  rootOf(page, screen).evaluate(
    (root, isView) =>
      isView
        ? document.activeElement !== document.body
        : (root.closest('ion-modal') ?? root).contains(document.activeElement),
    screen.kind === 'view',
  );

/** Starts the app, with the area's customer signed in. */
export async function enter({ page, control }: Phone, { prepare, customer }: Area): Promise<void> {
  await prepare?.({ page, control });
  await (customer ? startAs(page, customer) : openApp(page));
}

/** Takes the steps from the screen before, and waits for the screen but not for its data. */
async function approach(phone: Phone, { screen, way }: Stop): Promise<void> {
  const { page } = phone;
  const before = way.at(-2);
  const here = before ? rootOf(page, before) : page.locator('body');
  for (const step of screen.steps) await step({ ...phone, here });
  await rootOf(page, screen).waitFor();
  if (screen.kind === 'sheet') await page.locator('ion-modal:last-of-type[data-phase=open]').waitFor();
}

export async function expectData(page: Page, screen: Screen): Promise<void> {
  for (const text of screen.shows)
    await rootOf(page, screen).getByText(text).filter({ visible: true }).first().waitFor();
}

export async function leave(page: Page, screen: Screen): Promise<void> {
  const root = rootOf(page, screen);
  if (screen.kind === 'view' || !(await root.count())) return; // a form goes by itself once it is saved
  if (screen.closedBy) await root.getByText(screen.closedBy).click();
  else if (screen.kind === 'sheet') await page.locator('ion-modal').last().press('Escape');
  else await root.locator('nuvra-back-button button').click();
  await root.waitFor({ state: 'hidden' });
}

/** Knows which screens lie open, one above the other. */
export class Walker {
  private behind: Screen[] = [];

  constructor(private readonly phone: Phone) {}

  /** Leaves what is not on this way, and opens the rest of it. Waits for no data. */
  async goAlong(way: Screen[]): Promise<void> {
    for (const screen of this.behind.toReversed()) if (!way.includes(screen)) await leave(this.phone.page, screen);
    for (const [index, screen] of way.entries())
      if (!this.behind.includes(screen)) await approach(this.phone, { screen, way: way.slice(0, index + 1) });
    this.behind = way;
  }
}

/** From the start of the app to one screen. Waits for the data of those before it. */
export async function visit(phone: Phone, area: Area, { way }: Stop): Promise<void> {
  await enter(phone, area);
  const walker = new Walker(phone);
  for (const [index, screen] of way.entries()) {
    await walker.goAlong(way.slice(0, index + 1));
    if (screen !== way.at(-1)) await expectData(phone.page, screen);
  }
}

/** Goes through all screens of an area in one sitting, and calls `look` on each once it shows its data. */
export async function walk(phone: Phone, area: Area, look: (screen: Screen) => Promise<unknown>): Promise<void> {
  await enter(phone, area);
  const walker = new Walker(phone);
  for (const { screen, way } of stopsOf(area)) {
    await walker.goAlong(way);
    await expectData(phone.page, screen);
    await look(screen);
  }
}
