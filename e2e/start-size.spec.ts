import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { playPhone } from './phone';
import { expect, test } from './test';

const budget = { kilobytes: 240, files: 30 };
const registry = '/nuvra-ui/nuvra-ui.esm.js';

const kilobytes = (path: string) => gzipSync(readFileSync(`dist/app${path}`)).length / 1000;

for (const place of ['in a browser', 'on a phone'])
  test(`the script that is loaded until "Login" can be tapped stays small ${place}`, async ({ page }) => {
    if (place === 'on a phone') await playPhone(page.context(), 'ios');
    // what the app fetches ahead after some seconds would be counted on a busy machine
    await page.addInitScript(`for (const name of ['setTimeout', 'setInterval']) {
      const set = window[name];
      window[name] = (work, delay, ...rest) => set(work, delay >= 3000 ? 3600000 : delay, ...rest);
    }`);
    // only the very first start fetches the icons, and their cleaner, for which the button does not wait
    await page.goto('/');
    await page.locator('nuvra-ui-link svg').first().waitFor();
    await page.goto('about:blank');
    const scripts = new Set<string>();
    page.on('request', (request) => request.url().endsWith('.js') && scripts.add(new URL(request.url()).pathname));
    await page.goto('/');
    await page.getByTestId('login').getByRole('button').click({ trial: true });

    const sizes = Array.from(scripts, kilobytes);
    const listed = Array.from(scripts, (path, place) => `${sizes[place]} kB ${path}`).join('\n');
    expect([...scripts]).toContain(registry);
    expect(scripts.size, listed).toBeLessThanOrEqual(budget.files);
    const total = sizes.reduce((sum, size) => sum + size, 0);
    expect(total, listed).toBeLessThanOrEqual(budget.kilobytes);
  });
