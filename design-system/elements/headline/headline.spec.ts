/*
 * Checks the headline's tag, alignment, line breaks and colours as the browser computes them. The
 * tests reach the heading as the first element in the shadow root.
 */
import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './headline.example';

testElement(example, { markup: ['text'] });

const headingOf = (headline: HTMLNuvraUiHeadlineElement) => headline.shadowRoot!.firstElementChild as HTMLElement;

// The size decides which alignments are allowed, even if headlineHtmlTag names another tag: the h4
// drawn as H2 may not stand right and stays left. An alignment that is not allowed sets no class,
// so h1 keeps its own, right. The size copy has no list and takes any.
test.each([
  [{ size: 'h1', alignment: 'left' }, 'H1', 'right'],
  [{ size: 'h3', alignment: 'right' }, 'H3', 'right'],
  [{ size: 'h4', alignment: 'right', headlineHtmlTag: 'H2' }, 'H2', 'left'],
  [{ size: 'copy', alignment: 'center' }, 'SPAN', 'center'],
])('%j is an %s, aligned %s', async (props, tag, textAlign) => {
  const heading = headingOf(await render('nuvra-ui-headline', props));
  expect(heading.tagName).toBe(tag);
  expect(getComputedStyle(heading).textAlign).toBe(textAlign);
});

test('a typed \\n begins a new line, unless it is to stay', async () => {
  // The text holds a backslash and an n, as typed into an attribute, not a line break.
  const headline = await render('nuvra-ui-headline', { text: 'Ihr\\nAbschlag' });
  expect(headingOf(headline).innerText).toBe('Ihr\nAbschlag');
  headline.disableLineWrap = true;
  await expect.poll(() => headingOf(headline).innerText).toBe('Ihr\\nAbschlag');
});

test('a link in its text has its colour', async () => {
  const headline = await render('nuvra-ui-headline', { scheme: 'white', text: 'Zum <a href="#strom">Strom</a>' });
  expect(getComputedStyle(headline.shadowRoot!.querySelector('a')!).color).toBe('rgb(255, 255, 255)');
});

test('its help has its colour, and nothing else in it shows', async () => {
  const headline = document.createElement('nuvra-ui-headline');
  headline.innerHTML = '<i slot="info-icon">?</i><b>verborgen</b>';
  await draw(headline);
  const [help, other] = headline.children;
  // The help receives the headline's colour as its scheme, and again whenever the headline's
  // scheme changes.
  expect(help!.getAttribute('scheme')).toBe('red');
  // Only the info-icon slot exists here, so a child without that slot name is not drawn.
  expect(other!.checkVisibility()).toBe(false);
  headline.scheme = 'turquoise';
  await expect.poll(() => help!.getAttribute('scheme')).toBe('turquoise');
});
