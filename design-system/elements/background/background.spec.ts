import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './background.example';

testElement(example);

test('paints its colour, unless it is invisible', async () => {
  const background = await render('nuvra-ui-background', { color: 'nuvra-turquoise' });
  const painted = () => getComputedStyle(background.shadowRoot!.firstElementChild!).backgroundColor;
  expect(painted()).toBe('rgb(30, 162, 177)');
  background.invisible = true;
  await expect.poll(painted).toBe('rgba(0, 0, 0, 0)');
  expect(background.getAttribute('color')).toBe('nuvra-turquoise');
});
