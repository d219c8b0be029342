import { type BrowserContext, expect, type Page, test as base } from '@playwright/test';
import express from 'express';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Control } from '../../sandbox/control';
import { listen, sandbox } from '../../sandbox/server';
import { skipStartSlides } from '../sign-in';
import { Browser } from './browser';
import { WebKitPage } from './page';

export { expect };

interface Fixtures {
  webkit: Browser;
  /** Markup that comes before the app's own. */
  head: Set<string>;
  control: Control;
  firstStart: boolean;
  /** What went wrong in the page since the last call. */
  faults: () => Promise<string[]>;
}

/** The protocol tells nothing of the page's console. */
function keepFaults(): void {
  const faults: string[] = [];
  const keep = (...parts: unknown[]) => void faults.push(parts.map(String).join(' '));
  addEventListener('error', ({ message, filename, lineno }) => keep(message, `${filename}:${lineno}`));
  addEventListener('unhandledrejection', ({ reason }) => keep('Unhandled rejection:', reason));
  Object.assign(console, { error: keep, warn: keep });
  Object.assign(window, { faults });
}

/** On an iPhone they take no taps. */
const noScrollbars = '<style>ion-content::part(scroll) { scrollbar-width: none }</style>';

/** As the other journeys' `test`, but in WebKit, which Playwright can't drive where it can't download its own build. */
export const test = base.extend<Fixtures>({
  // oxlint-disable-next-line no-empty-pattern -- Playwright reads the fixtures' names from this place
  webkit: async ({}, use, testInfo) => {
    // on a very busy machine WebKit may end by itself, which tells nothing of the app
    const ended = join(testInfo.project.outputDir, `${testInfo.testId}-ended`);
    if (testInfo.retry && !existsSync(ended)) throw new Error('No second try: it was not WebKit that ended');
    const browser = new Browser();
    try {
      await browser.open();
      await use(browser);
      if (testInfo.errors.length > 0) {
        const picture = await browser.picture().catch(() => undefined);
        const path = picture ? testInfo.outputPath('screen.png') : ended;
        writeFileSync(path, picture ?? '');
      }
    } finally {
      browser.close();
    }
  },
  // oxlint-disable-next-line no-empty-pattern
  head: ({}, use) => use(new Set([`<script>(${String(keepFaults)})()</script>`, noScrollbars])),
  baseURL: async ({ head }, use) => {
    const html = readFileSync('dist/app/index.html', 'utf8');
    const start = () => html.replace('<head>', `<head>${[...head].join('')}`);
    const app = express().get('/', (_req, res) => void res.send(start()));
    const { url, close } = await listen(app.use(sandbox('dist/app')));
    await use(url);
    await close();
  },
  firstStart: [false, { option: true }],
  page: async ({ webkit, baseURL, head, firstStart, viewport }, use) => {
    await webkit.resize(viewport!);
    const page = new WebKitPage(webkit, baseURL!, head) as unknown as Page & BrowserContext;
    if (!firstStart) await skipStartSlides(page);
    await use(page);
  },
  control: ({ baseURL }, use) => use(new Control(baseURL!)),
  faults: ({ webkit }, use) => use(() => webkit.evaluate('return window.faults.splice(0)')),
});
