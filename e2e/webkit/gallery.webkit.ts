import { createServer } from 'vite';
import { serveIcons } from '../../tools/serve-icons';
import { serveSandbox } from '../../tools/serve-sandbox';
import { expect, test as base } from './test';

const test = base.extend<{ homePage: string }>({
  // oxlint-disable-next-line no-empty-pattern -- Playwright reads the fixtures' names from this place
  homePage: async ({}, use) => {
    const server = await createServer({ configFile: false, logLevel: 'error', plugins: [serveIcons, serveSandbox] });
    await server.listen();
    await use(`${server.resolvedUrls!.local[0]}design-system/gallery/?page=home`);
    await server.close();
  },
});

test('the header and the stage of a home page fill the window in WebKit', async ({ webkit, homePage }) => {
  await webkit.resize({ width: 1280, height: 1000 });
  await webkit.load(homePage);
  const endOfStage = () =>
    webkit.evaluate(() => document.querySelector('nuvra-ui-stage')?.getBoundingClientRect().bottom);
  await expect.poll(endOfStage).toBe(1000);
});

test('the menu of a tablet closes when it is turned and there is room for the bars', async ({ webkit, homePage }) => {
  await webkit.resize({ width: 800, height: 1100 });
  await webkit.load(homePage);
  const isOpen = () => webkit.evaluate('return document.querySelector("nuvra-ui-navigation-main")?.burgerActive');
  await expect.poll(isOpen).toBe(false);
  await webkit.evaluate('document.querySelector("nuvra-ui-navigation").openMobileNav()');
  await expect.poll(isOpen).toBe(true);
  await webkit.resize({ width: 1100, height: 800 });
  await expect.poll(isOpen).toBe(false);
});
