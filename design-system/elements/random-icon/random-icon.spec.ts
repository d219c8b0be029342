import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './random-icon.example';

testElement(example);

test('shows the icon it is told, else any of the set', async () => {
  const icon = await render('nuvra-ui-random-icon', { name: 'search' });
  const shown = () => icon.querySelector('nuvra-ui-icon')!.name;
  expect(shown()).toBe('search');
  icon.name = undefined;
  const set = (await (await fetch('/cdn/icons/2.20.0/metadata/icon-sizes.json')).json()) as object;
  await expect.poll(() => Object.keys(set)).toContain(shown());
});
