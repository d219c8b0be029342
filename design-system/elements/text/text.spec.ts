/*
 * Checks in a browser which setting wins in the computed style: a scheme over a colour token, and
 * a weight of its own over that of the text style. The last test measures line height.
 */
import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './text.example';

testElement(example);

const styleOf = (text: HTMLNuvraUiTextElement) => getComputedStyle(text.shadowRoot!.firstElementChild!);

test('takes a colour by its token, but not beside a scheme', async () => {
  const text = await render('nuvra-ui-text', { color: 'nuvra-red' });
  expect(styleOf(text).color).toBe('rgb(234, 27, 10)');
  text.scheme = 'white';
  await expect.poll(() => styleOf(text).color).toBe('rgb(255, 255, 255)');
  // The token changes while the scheme still covers it, so clearing the scheme must bring out
  // turquoise and not the earlier red.
  text.color = 'nuvra-turquoise';
  text.scheme = undefined;
  await expect.poll(() => styleOf(text).color).toBe('rgb(30, 162, 177)');
});

test('a weight of its own wins over that of the style', async () => {
  const [abstract, bold] = await Promise.all([
    render('nuvra-ui-text', { textStyle: 'abstract' }),
    render('nuvra-ui-text', { textStyle: 'abstract', fontWeight: '700' }),
  ]);
  expect([styleOf(abstract).fontWeight, styleOf(bold).fontWeight]).toEqual(['500', '700']);
});

test('small text with help beside it has room for the icon', async () => {
  const text = Object.assign(document.createElement('nuvra-ui-text'), { textStyle: 'copy-small' });
  text.innerHTML = 'Text <i slot="info-icon">?</i>';
  // 14 * 1.7 is 23.8, and toBeCloseTo leaves room for rounding in the computed pixels.
  expect(parseFloat(styleOf(await draw(text)).lineHeight)).toBeCloseTo(14 * 1.7);
});
