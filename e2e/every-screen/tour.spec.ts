/*
 * Walks each area of the table in a test of its own and checks every screen it reaches: loaded,
 * focused, without flaws at normal text size, readable at 200%. A screen that never finishes
 * loading ends its area's test, while the other checks are soft, so that one run can report on
 * several screens. The last test holds the table against the selectors in the app's sources.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { flaws, iconsReadOut, setTextSize, soon, unfinished, unreadable, watchConsole } from './inspect';
import { areas } from './screens';
import { expect, test } from '../test';
import { holdsFocus, stopsOf, walk } from './walk';

// only a phone's browser enlarges texts
test.use({ viewport: { width: 320, height: 568 }, isMobile: true, actionTimeout: 20_000 });

for (const area of areas)
  test.describe(() => {
    test.use({ firstStart: area.firstStart ?? false });

    test(`every screen is in order on a small phone: ${area.name}`, async ({ page, control }) => {
      test.slow();
      const lines = watchConsole(page);
      await walk({ page, control }, area, async (screen) => {
        const { name } = screen;
        await expect.poll(() => unfinished(page), { ...soon, message: `"${name}" has loaded` }).toEqual([]);
        await expect.soft
          .poll(() => holdsFocus(page, screen), { ...soon, message: `"${name}" has the focus` })
          .toBe(true);
        // `splice(0)` empties the array, so a console line counts against one screen and not
        // against those after it.
        const found = [...(await flaws(page)), ...(await iconsReadOut(page)), ...lines.splice(0)];
        expect.soft(found, `"${name}" has no flaws`).toEqual([]);
        await setTextSize(page, '200%');
        await expect.soft
          .poll(() => unreadable(page), { ...soon, message: `"${name}" has room for large text` })
          .toEqual([]);
        // The walk goes on in the same page, so the next screen would otherwise be checked at
        // 200%.
        await setTextSize(page, '100%');
      });
    });
  });

test('no page and no sheet is missing from the table', () => {
  const neverSeen = [
    // they only frame other pages, or give way to them
    ...['tabs', 'dashboard', 'my-meter', 'prepayments', 'bankdetails', 'inbox', 'profile'].map((name) => `app-${name}`),
    // no tap leads to them
    'app-playground',
    'app-review-modal',
  ];
  const listed = new Set([...neverSeen, ...areas.flatMap((area) => stopsOf(area).map(({ screen }) => screen.root))]);
  // A file in which no selector is found yields its own name, which the table lacks, and so fails
  // too.
  const selectors = readdirSync('app', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(page|modal)\.ts$/.test(file))
    .map((file) => /selector: '(.+?)'/.exec(readFileSync(`app/${file}`, 'utf8'))?.[1] ?? file);
  expect(selectors.filter((selector) => !listed.has(selector))).toEqual([]);
});
