/*
 * Draws the example hit with changed props and reads the parts of its shadow root. The cuts depend
 * on the window's width, so those tests resize it and poll until the component has drawn again.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example from './search-result-item.example';

// The body is named as markup because it is the prop that the component writes through innerHTML.
testElement(example, { markup: ['body'] });

async function hit(props: Partial<HTMLNuvraUiSearchResultItemElement>) {
  const { shadowRoot } = await draw(create(example, props));
  return (name: string) => shadowRoot!.querySelector(`.nuvraui-search_item__${name}`);
}

/**
 * Each word takes five characters with its space, less the last space: 11 words are 54.
 */
const words = (count: number) => 'Wort '.repeat(count).trim();

test('cuts headline and body anew for each width', async () => {
  const part = await hit({ headline: words(20), body: words(40) });
  const texts = () => [part('headline')!.textContent, part('body')!.textContent];
  // On a phone the limits are 55 and 160: 11 words make 54 characters, 32 make 159, and one more
  // would not fit.
  expect(texts()).toEqual([`${words(11)}...`, `${words(32)}...`]);
  await atWidth(900);
  await expect.poll(texts).toEqual([`${words(18)}...`, `${words(38)}...`]);
  await atWidth(1024);
  // The body's 199 characters fit the widest limit of 210 whole, while the headline's 99 still
  // exceed 90.
  await expect.poll(texts).toEqual([`${words(18)}...`, words(40)]);
});

test('closes a mark that the cut leaves open', async () => {
  const part = await hit({ body: `Ihr <mark>${words(60)}</mark>` });
  expect(part('body')!.innerHTML).toMatch(/^Ihr <mark>[Wort ]+<\/mark>\.\.\.$/);
});

test.each([
  [{ lang: 'de' }, '05. März 2026'],
  [{ lang: 'sv' }, '05. mars 2026'],
  [{ lang: 'fr' }, '05. March 2026'],
  [{ date: 'gestern' }, undefined],
])('with %o its date is %s', async (props, date) => {
  // A date that is no number leaves the element out, hence the optional chaining; French falls
  // back to English month names.
  expect((await hit(props))('date')?.textContent).toBe(date);
});
