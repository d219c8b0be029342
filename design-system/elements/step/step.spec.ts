/*
 * Checks that a step with an address is a link in both forms, even when it is done.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './step.example';

testElement(example);

test.each(['pictogram', 'circle'])('is a link with the name of the step, as %s', async (variant) => {
  const step = await render('nuvra-ui-step', { variant, text: 'Antrag', href: '/antrag', state: 'done' });
  await expect.element(page.getByRole('link', { name: 'Antrag' })).toBeVisible();
  // A done circle without href would be a button, so this proves that href goes first.
  expect(page.getByRole('button').elements()).toEqual([]);
  step.href = undefined;
  await expect.poll(() => page.getByRole('link').elements()).toEqual([]);
});
