/*
 * Checks the jump list in a real browser window: which marks get a button, where a click scrolls
 * to, when the list turns fixed and at which widths it moves or goes away. Both tests build the
 * same tall page with longPage and then change scroll place, width or body padding. Scrolling and
 * drawing finish later, so most results are polled. Padding and scroll place belong to the shared
 * document and are put back after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { atWidth, boxOf, drawMarkup, partOf } from '../../test/layout';
import example from './anchor-navigation.example';

beforeEach(() => atWidth(1280));
afterEach(() => {
  document.body.style.paddingTop = '';
  scrollTo(0, 0);
});

testElement(example);

function longPage(attributes = ''): Promise<HTMLElement> {
  document.body.style.paddingTop = '120px';
  // The first mark has an empty title and so gets no button: four marks, three buttons. It also
  // puts 900 px above the first mark that counts.
  const marks = ['', 'Tarife', 'Vorteile', 'Fragen'].map(
    (title) => `<div data-anchor-id="mark" data-anchor-title="${title}" style="height: 900px"></div>`,
  );
  return drawMarkup(`<nuvra-ui-anchor-navigation ${attributes}></nuvra-ui-anchor-navigation>${marks.join('')}`);
}

test('a click leads to the mark, below the header, and the list stays in sight', async () => {
  const host = await longPage();
  const active = () => partOf(host, 'anchor-nav__item--active')?.textContent;
  expect(page.getByRole('button').elements()).toHaveLength(3);
  await expect.poll(() => [boxOf(partOf(host, 'anchor-nav')).top, active()]).toEqual([600, undefined]);
  await page.getByRole('button', { name: 'Vorteile' }).click({ position: { x: 20, y: 10 } });
  const mark = document.querySelector('[data-anchor-title="Vorteile"]')!;
  await expect.poll(() => Math.round(boxOf(mark).top)).toBe(120);
  await expect.poll(active).toBe('Vorteile');
  await expect.poll(() => boxOf(partOf(host, 'anchor-nav')).top).toBe(120);
  await atWidth(900);
  // The offset was found from the padding, so the next jump reads it anew: -120 becomes -60.
  document.body.style.paddingTop = '60px'; // as a page with a lower header on a turned tablet
  await page.getByRole('button', { name: 'Fragen' }).click({ position: { x: 20, y: 10 } });
  await expect.poll(() => Math.round(boxOf(document.querySelector('[data-anchor-title="Fragen"]')!).top)).toBe(60);
  await expect.poll(() => (scrollTo(0, 1000), active())).toBe('Tarife');
  // The list is fixed only beyond 600 - 120 = 480 px, so exactly 480 releases it. No mark is
  // reached here, and the last active one is kept.
  scrollTo(0, 480);
  await expect.poll(() => partOf(host, 'fix')).toBeNull();
  await expect.poll(active).toBe('Tarife');
});

// The list needs 900 + 480 = 1380 px to stand beside the content: 1280 is too narrow, 1500 is
// enough. There each side has 300 px free, of which the list takes 240, which leaves 60.
test('stands beside the content where there is room, and is not shown on a phone', async () => {
  const host = await longPage('maximum-content-width="900"');
  const left = () => boxOf(partOf(host, 'anchor-nav')).left;
  expect(left()).toBe(0);
  await atWidth(1500);
  await expect.poll(left).toBe(60);
  await atWidth(767);
  await expect.poll(() => partOf(host, 'anchor-nav')).toBeNull();
});
