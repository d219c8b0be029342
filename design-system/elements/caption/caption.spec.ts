import { afterAll, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './caption.example';

testElement(example);

afterAll(() => page.viewport(390, 844));

test('stands beside the copyright where there is room', async () => {
  await page.viewport(1280, 844);
  const element = await render('nuvra-ui-caption', { caption: 'Zähler', copyright: 'Anna Ahrens' });
  const isBeside = () => {
    const [text, copyright] = element.shadowRoot!.querySelectorAll('nuvra-ui-text');
    return text!.getBoundingClientRect().right <= copyright!.getBoundingClientRect().left;
  };
  // The default breakpoint of 450 still counts as narrow: 450 stacks, 451 is the first width side
  // by side, and 300 shows that it goes back.
  for (const [width, beside] of [
    [450, false],
    [451, true],
    [300, false],
  ] as const) {
    element.style.width = `${width}px`;
    await expect.poll(isBeside).toBe(beside);
  }
});
