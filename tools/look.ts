/*
 * Serves the built app from the sandbox, opens it in Chromium at the size of a phone, goes to the
 * wanted path and saves a screenshot. The steps run from top to bottom. Arguments and build are
 * checked first, so a refusal comes before any server or browser has started. Only paths under
 * `/tabs` go through the choice of a customer.
 */
import { chromium as playwright, selectors } from '@playwright/test';
import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { goTo } from '../e2e/go-to';
import { chooseCustomer, skipStartSlides } from '../e2e/sign-in';
import { customers } from '../sandbox/customers';
import { startSandbox } from '../sandbox/server';
import { chromium } from './chromium';
import { stop } from './stop';

// A picture of a screen of the built app, as a customer of the sandbox sees it:
// npm run look -- <path> [--customer nx] [--width 390] [--height 844] [--first-start] [--out file.png]

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    customer: { type: 'string', default: 'nx' },
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    'first-start': { type: 'boolean' },
    out: { type: 'string', default: 'look.png' },
  },
});
const path = positionals[0] ?? '/';
if (!existsSync('dist/app/index.html')) stop('There is no built app to look at: run `npm run build` first.');
const known = Object.keys(customers());
if (!known.includes(values.customer))
  stop(`The sandbox has no customer "${values.customer}", only: ${known.join(', ')}.`);
// Playwright looks for `data-testid` unless told otherwise, and `getByTestId` is used below.
selectors.setTestIdAttribute('data-test');

const { url, close } = await startSandbox({ app: 'dist/app' });
const browser = await playwright.launch({ executablePath: chromium });
const context = await browser.newContext({
  baseURL: url,
  viewport: { width: Number(values.width), height: Number(values.height) },
  locale: 'de-DE',
  timezoneId: 'Europe/Berlin',
});
// Passes on errors only; other console messages of the page are dropped. Uncaught exceptions
// arrive separately, as `weberror`.
context.on('console', (message) => message.type() === 'error' && console.error(message.text()));
context.on('weberror', (error) => console.error(error.error()));

if (!values['first-start']) await skipStartSlides(context);
const page = await context.newPage();
// Ionic reads this setting from the query. Without animations the picture doesn't catch a page
// halfway through its transition.
await page.goto('/?ionic:animated=false');
if (path.startsWith('/tabs')) {
  await chooseCustomer(page, values.customer);
  // a customer without an account is told so meanwhile
  await page.addLocatorHandler(page.locator('error-modal nuvra-ui-link'), (close) => close.click(), { times: 1 });
  await page.getByTestId('save-login-options').click();
  // Running out of time is no failure here: the picture is taken all the same and shows where the
  // app has got to.
  await page.waitForURL(/\/tabs\/dashboard\/(nx|legacy)$/, { timeout: 5000 }).catch(() => {});
}
if (path !== '/') await goTo(page, path);
await page.waitForLoadState('networkidle', { timeout: 2000 }).catch(() => {}); // the phone's events never end
await page.waitForTimeout(300);
await page.screenshot({ path: values.out });
// Prints where the page ended up, without the sandbox's address, so a redirect away from the
// wanted path can be noticed.
console.log(`${values.out}: ${page.url().replace(url, '')}`);
await browser.close();
await close();
