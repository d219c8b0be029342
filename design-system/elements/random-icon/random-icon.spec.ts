/*
 * Runs the shared element test, then checks that a given name wins and that chance decides without
 * one.
 */
import { expect, test, vi } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './random-icon.example';

testElement(example);

test('shows the icon it is told, else any of the set', async () => {
  const icon = await render('nuvra-ui-random-icon', { name: 'search' });
  const shown = () => icon.querySelector('nuvra-ui-icon')!.name;
  expect(shown()).toBe('search');
  // Just below 1, the highest chance there is, must pick the last name and not run past the end.
  vi.spyOn(Math, 'random').mockReturnValue(1 - Number.EPSILON);
  icon.name = undefined;
  const set = (await (await fetch('/cdn/icons/2.20.0/metadata/icon-sizes.json')).json()) as object;
  await expect.poll(shown).toBe(Object.keys(set).at(-1));
});
