/*
 * Renders the element in a browser and looks through its shadow root at the cleaned markup and the
 * computed styles. One test sets markup by property and by method to prove their order. The others
 * measure what only the style sheet brings about: gaps, quote bars and list counters.
 */
import { expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './rte-renderer.example';

testElement(example, { markup: ['content'] });

type Renderer = HTMLNuvraUiRteRendererElement;
const textOf = (renderer: Renderer) => renderer.shadowRoot!.querySelector<HTMLElement>('div')!;

test('shows what it was told last, be it before it has loaded', async () => {
  const renderer = Object.assign(document.createElement('nuvra-ui-rte-renderer'), { content: 'eins' });
  // setContent waits until the element is ready, so 'zwei' lands after componentDidLoad has
  // written 'eins'. That is also why told is awaited after draw.
  const told = renderer.setContent('<b onclick="alert()">zwei</b>');
  await draw(renderer);
  await told;
  expect(textOf(renderer).innerHTML).toBe('<b>zwei</b>');
  // The new scheme renders again, but render gives the div no children and so leaves the written
  // markup alone.
  renderer.scheme = 'white';
  renderer.content = 'drei';
  await expect.poll(() => textOf(renderer).innerHTML).toBe('drei');
  // The watcher calls setContent('vier') first. Both calls wait for the same readiness and write
  // in the order they were made, so 'fünf' stays.
  renderer.content = 'vier';
  await renderer.setContent('fünf');
  expect(textOf(renderer).innerHTML).toBe('fünf');
});

test('only plain markup ends without a gap', async () => {
  const gapUnder = async (rteSource: string) => {
    const renderer = await render('nuvra-ui-rte-renderer', { rteSource, content: '<p>eins</p><p>zwei</p>' });
    return Array.from(textOf(renderer).children, (paragraph) => getComputedStyle(paragraph).marginBottom);
  };
  expect(await gapUnder('aem')).toEqual(['8px', '0px']);
  expect(await gapUnder('quill')).toEqual(['8px', '8px']);
});

test('quotes in a row stand at one bar', async () => {
  const renderer = await render('nuvra-ui-rte-renderer', { content: '<blockquote>a</blockquote>'.repeat(2) });
  // The computed offsets move the bar's ends inward from the box; a bottom of -8px would put its
  // end 8px below the quote.
  const [first, second] = Array.from(textOf(renderer).children, (quote) => {
    const { top, bottom } = getComputedStyle(quote, '::before');
    const box = quote.getBoundingClientRect();
    return { top: box.top + parseFloat(top), bottom: box.bottom - parseFloat(bottom) };
  });
  expect(first!.bottom).toBe(second!.top);
});

test.each(['aem', 'quill'])('a list after a paragraph counts from 1 again (%s)', async (rteSource) => {
  const item = '<li data-list="ordered"><span class="ql-ui"></span>Schritt</li>';
  await render('nuvra-ui-rte-renderer', { rteSource, content: `<ol>${item}${item}</ol><p>Dann</p><ol>${item}</ol>` });
  // only the browser's tools can read a counter
  const { documents, strings } = await cdp().send('DOMSnapshot.captureSnapshot', { computedStyles: [] });
  // The snapshot stores texts as indexes into one shared table, for each document of the page.
  const texts = documents.map(({ layout }) => layout.text.map((index) => strings[index]));
  // Number('Dann') is NaN and drops out, so only the counters remain, still as strings.
  expect(texts.find((all) => all.includes('Dann'))!.filter((text) => Number(text))).toEqual(['1', '2', '1']);
});
