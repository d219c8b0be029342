/*
 * Runs the shared element test, then measures how much content shows when folded, opened, resized,
 * without a divider and with a table. The tests share the page and its width, and each draws its
 * own element in German.
 */
import { afterAll, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './read-more.example';

testElement(example);

type ReadMore = HTMLNuvraUiReadMoreElement;

// One test widens the page, so a phone's size is put back at the end.
afterAll(() => page.viewport(390, 844));

const divider = '<nuvra-ui-read-more-divider></nuvra-ui-read-more-divider>';

/**
 * A part of the name is enough for a match, so lesen finds either label.
 */
const button = (name: string) => page.getByRole('button', { name });
/** How much of the content shows. */
const heightOf = (readMore: ReadMore) => readMore.shadowRoot!.querySelector('div')!.clientHeight;

/**
 * The language is set before drawing, because the labels are picked only once, on load.
 */
async function fold(content: string, props: Partial<ReadMore> = {}): Promise<ReadMore> {
  const readMore = Object.assign(document.createElement('nuvra-ui-read-more'), props);
  readMore.innerHTML = content;
  readMore.lang = 'de';
  return draw(readMore);
}

test('shows what is behind the fold, and folds it away again', async () => {
  const readMore = await fold(`${divider}<div style="height: 200px"><a href="#">Link</a></div>`);
  expect(heightOf(readMore)).toBe(0);
  await userEvent.keyboard('{Tab}');
  // The folded link is inert, so Tab lands on the button; seen from the document, focus inside a
  // shadow root belongs to its host.
  expect(document.activeElement).toBe(readMore); // not the link
  await button('Mehr lesen').click();
  await expect.poll(() => heightOf(readMore)).toBe(200);
  // Content that grows while open must not be cut off at the old 200.
  (readMore.lastElementChild as HTMLElement).style.height = '300px';
  await expect.poll(() => heightOf(readMore)).toBe(300);
  await button('Weniger lesen').click();
  await expect.poll(() => heightOf(readMore)).toBe(0);
});

// The click does set expanded to false, but the next render finds no divider and opens it again.
// Both values are the same as before the click, so polling could pass too early; the redraw is
// awaited instead.
test('without a divider there is no fold', async () => {
  const readMore = await fold('<div style="height: 200px"></div>');
  await button('Weniger lesen').click();
  await redrawn();
  expect([readMore.expanded, heightOf(readMore)]).toEqual([true, 200]);
});

// The paragraph takes 50, and the head with three rows 4 * 36 = 144, which makes 194. A table of
// two rows has no third row to fold at, so the fold falls back to the divider, at 50.
test.each([
  ['head and three rows of a long table', 10, 50 + 4 * 36],
  ['nothing of a short table', 2, 50],
])('always shows %s, if asked', async (_, rows, height) => {
  const readMore = await fold(
    `<p style="height: 50px; margin: 0">Ihr Plan</p>${divider}<div><nuvra-ui-table-renderer do-not-stack-mobile></nuvra-ui-table-renderer></div>`,
  );
  const table = readMore.querySelector('nuvra-ui-table-renderer')!;
  table.content = `<table><thead><tr><th>a</thead>${'<tr><td>b'.repeat(rows)}</table>`;
  readMore.numberOfVisibleRows = 3;
  await expect.poll(() => heightOf(readMore)).toBe(height);
});

// At 1024 nothing is foldable: the rest shows and the button goes. At 700 the page counts as a
// phone again and the text folds anew. The element waits 100 ms after a resize, hence the polling.
test('folds only on a phone, if asked, and again when the width changes', async () => {
  const onPhone = await fold(`${divider}<div style="height: 200px"></div>`, { showOnMobileOnly: true });
  await button('Mehr lesen').click();
  await page.viewport(1024, 844);
  await expect.poll(() => button('lesen').elements()).toEqual([]);
  expect(onPhone.expanded).toBe(true);
  await page.viewport(700, 844);
  await expect.element(button('Mehr lesen')).toBeVisible();
  expect(onPhone.expanded).toBe(false);
});

// The fold is measured from the top of the content, so the margin counts: 30 + 50 = 80. A
// --maxContentHeight that the page sets on the element wins over that.
test('folds below the text that stays, with its margin, or where the page says', async () => {
  const readMore = await fold(`<p style="height: 50px; margin: 30px 0 0"></p>${divider}<p style="height: 200px"></p>`);
  await expect.poll(() => heightOf(readMore)).toBe(80);
  readMore.style.setProperty('--maxContentHeight', '120px');
  await expect.poll(() => heightOf(readMore)).toBe(120);
});
