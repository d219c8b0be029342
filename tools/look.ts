import { chromium as playwright } from '@playwright/test';
import { parseArgs } from 'node:util';
import { startSandbox } from '../sandbox/server';
import { chromium } from './chromium';

// npm run look -- <path> [--customer nx] [--width 390] [--out file.png]

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    customer: { type: 'string', default: 'nx' },
    width: { type: 'string', default: '390' },
    out: { type: 'string', default: 'look.png' },
  },
});

const { url, close } = await startSandbox({ app: 'dist/app' });
const browser = await playwright.launch({ executablePath: chromium });
const page = await browser.newPage({
  viewport: { width: Number(values.width), height: 844 },
  locale: 'de-DE',
  timezoneId: 'Europe/Berlin',
});
page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
page.on('pageerror', (error) => console.error(error));

const path = positionals[0] ?? '/';
await page.goto(`${url}/?ionic:animated=false`);
if (path.startsWith('/tabs')) {
  await page.getByTestId('login').click();
}
await page.waitForTimeout(3000);
await page.screenshot({ path: values.out });
await browser.close();
await close();
