import { expect, test } from 'vitest';
import { render } from '../../test/render';
import { testElement } from '../../test/element';
import example from './headline.example';

testElement(example, { markup: ['text'] });

test.each([
  ['h1', 'left', 'H1', 'right'],
  ['h3', 'right', 'H3', 'right'],
  ['h4', 'right', 'H4', 'left'],
  ['copy', 'center', 'SPAN', 'center'],
])('a size %s aligned %s is an %s, aligned %s', async (size, alignment, tag, textAlign) => {
  const headline = await render('nuvra-ui-headline', { size, alignment, text: 'Abschlag' });
  const heading = headline.shadowRoot!.firstElementChild!;
  expect(heading.tagName).toBe(tag);
  expect(getComputedStyle(heading).textAlign).toBe(textAlign);
});
