import { chromium as browser } from '@playwright/test';
import { createServer } from 'vite';
import { chromium } from './chromium';
import { serveIcons } from './serve-icons';

// How long 1,000 buttons and icons take, ours and those of the UI kit. A ratio above 1 means that ours are slower.

const server = await createServer({ configFile: false, logLevel: 'error', plugins: [serveIcons] });
await server.listen();
const session = await browser.launch({ executablePath: chromium });
const page = await session.newPage();
await page.goto(`${server.resolvedUrls!.local[0]}tools/bench.html`);
console.log(await page.locator('pre').textContent({ timeout: 60_000 }));
await session.close();
await server.close();
