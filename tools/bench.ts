import { chromium as browser } from '@playwright/test';
import { createServer } from 'vite';
import { chromium } from './chromium';
import { serveIcons } from './serve-icons';

// How long 1,000 buttons and icons take, ours and those of the UI kit. A ratio above 1 means that ours are slower.
// Then how soon a long list and a long table answer: the middle and the worst of seven rounds, the first included.

const server = await createServer({ configFile: false, logLevel: 'error', plugins: [serveIcons] });
await server.listen();
const session = await browser.launch({ executablePath: chromium });
const page = await session.newPage();
page.on('pageerror', console.error);
for (const name of ['bench', 'bench-paging']) {
  await page.goto(`${server.resolvedUrls!.local[0]}tools/${name}.html`);
  console.log(await page.locator('pre').textContent({ timeout: 120_000 }));
}
await session.close();
await server.close();
