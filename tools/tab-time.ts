/*
 * Measures in a slowed Chromium how long the built app takes to answer taps on its tabs, and
 * prints medians for each tab and visit. The login is kept once, before the slowdown is set, so
 * that later starts of the app in the same browser context find it. Each round then loads the app
 * anew and taps through the list, and `tap` sets a new stopwatch in the page every time, since one
 * serves for a single tap.
 */
import { chromium as playwright, type Page, selectors } from '@playwright/test';
import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chooseCustomer, skipStartSlides } from '../e2e/sign-in';
import { startSandbox } from '../sandbox/server';
import { chromium } from './chromium';
import { median } from './median';
import { stop } from './stop';

// How soon a tap on a tab is answered in the built app, with the processor slowed as a cheap phone's. Due are 200 ms.
// npm run tab-time -- [--customer nx] [--rounds 5] [--slowdown 4] [--pause 2000]
// In each round a returning customer starts the app and visits every tab twice, with a pause before each tap.

const { values } = parseArgs({
  options: {
    customer: { type: 'string', default: 'nx' },
    rounds: { type: 'string', default: '5' },
    slowdown: { type: 'string', default: '4' },
    pause: { type: 'string', default: '2000' },
  },
});
/**
 * No tab may follow itself, not even from the end of the list to its start, and the first must not
 * be the one the app opens on: the stopwatch waits for a page other than the one before and would
 * never finish.
 */
const tabs = ['inbox', 'my-meter', 'prepayments', 'menu', 'dashboard'];

/** Milliseconds from the next lifted finger to the end of the first frame with the tab marked, and with its page. */
const stopwatch = `{
  const shownPage = () => document.querySelector('ion-tabs .ion-page:not(.ion-page-hidden, .ion-page-invisible)');
  const pageBefore = shownPage();
  const endOfFrame = () => new Promise((done) =>
    requestAnimationFrame(() => scheduler.postTask(done, { priority: 'user-blocking' })));
  const frameWith = async (isThere, start) => {
    do await endOfFrame();
    while (!isThere());
    return performance.now() - start;
  };
  window.answer = new Promise((done) => addEventListener('pointerup', ({ target, timeStamp }) => done(Promise.all([
    frameWith(() => target.closest('ion-tab-button').matches('.tab-selected'), timeStamp),
    frameWith(() => shownPage() && shownPage() !== pageBefore, timeStamp),
  ])), { once: true }));
  undefined;
}`;

async function keepLogin(page: Page): Promise<void> {
  await page.goto('/');
  await chooseCustomer(page, values.customer);
  await page.getByText('Immer angemeldet bleiben').click();
  await page.getByTestId('save-login-options').click();
  // Waits until the dialog is gone, so that the next load doesn't cut off its closing.
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}

/**
 * Finds the button's middle first and touches the bare coordinates later, so no search for the
 * element falls into the measured time. A button 78 wide that begins at 78 is touched at 117.
 */
async function tap(page: Page, tab: string): Promise<{ marked: number; shown: number }> {
  const box = (await page.locator(`#tab-button-${tab}`).boundingBox())!;
  // Has to come before the tap: it remembers the page shown now and listens for the finger. Its
  // script ends in `undefined`, because `evaluate` would otherwise wait for the promise `answer`
  // before any tap was made.
  await page.evaluate(stopwatch);
  await page.waitForTimeout(Number(values.pause));
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  // Settles once the tab is marked and the new page is shown, both counted from the same lifted
  // finger.
  const [marked, shown] = await page.evaluate<[number, number]>('answer');
  return { marked, shown };
}

if (!existsSync('dist/app/index.html')) stop('There is no built app to measure: run `npm run build` first.');
selectors.setTestIdAttribute('data-test');
const { url, close } = await startSandbox({ app: 'dist/app' });
const browser = await playwright.launch({ executablePath: chromium });
/**
 * `touchscreen.tap` fails in a context without `hasTouch`.
 */
const context = await browser.newContext({ baseURL: url, viewport: { width: 390, height: 844 }, hasTouch: true });
await skipStartSlides(context);
const page = await context.newPage();
await keepLogin(page);
const protocol = await context.newCDPSession(page);
// A rate of 4 makes the processor four times slower.
await protocol.send('Emulation.setCPUThrottlingRate', { rate: Number(values.slowdown) });

/**
 * Ten entries in the order of tapping: five first visits, then five second ones. Each gathers one
 * time per round, so five rounds make 50 taps and, with pauses of 2000 ms, last at least 100
 * seconds.
 */
const taps = ['first', 'second'].flatMap((visit) =>
  tabs.map((tab) => ({ tab, visit, times: [] as Awaited<ReturnType<typeof tap>>[] })),
);
for (let round = 0; round < Number(values.rounds); round++) {
  // A new load makes the first visits first ones again; the greeting shows that the app is there
  // to be tapped.
  await page.goto('/');
  await page.getByTestId('greeting').waitFor();
  for (const { tab, times } of taps) times.push(await tap(page, tab));
}

console.log(`Milliseconds after the tap, medians of ${values.rounds} rounds:`);
// `at best` is the shortest time until the page was shown, not until the tab was marked.
console.table(
  taps.map(({ tab, visit, times }) => ({
    tab,
    tap: visit,
    'tab marked': Math.round(median(times.map(({ marked }) => marked))),
    'page shown': Math.round(median(times.map(({ shown }) => shown))),
    'at best': Math.round(Math.min(...times.map(({ shown }) => shown))),
  })),
);
await browser.close();
await close();
