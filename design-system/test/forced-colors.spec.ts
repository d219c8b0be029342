/// <reference types="@vitest/browser-playwright" />
import { expect, onTestFinished, test } from 'vitest';
import { cdp, page } from 'vitest/browser';
import '../foundations/tokens.css';
import { redrawn } from './drawn';
import { drawMarkup } from './layout';

/**
 * The group's only button has the value a, so a group value of a matches it and b matches none.
 */
const radio = (value: string) => `
  <nuvra-ui-radio-button-group value="${value}">
    <nuvra-ui-radio-button value="a"></nuvra-ui-radio-button>
  </nuvra-ui-radio-button-group>`;
const steps = (active: number) => `
  <nuvra-ui-steps active-step="${active}"><nuvra-ui-step></nuvra-ui-step><nuvra-ui-step></nuvra-ui-step></nuvra-ui-steps>`;

// Each row holds two markups that differ only in the state under test. The test collects both with
// its rest parameter.
test.each([
  ['a radio button', radio('a'), radio('b')],
  ['a checkbox', '<nuvra-ui-checkbox checked></nuvra-ui-checkbox>', '<nuvra-ui-checkbox></nuvra-ui-checkbox>'],
  ['steps', steps(1), steps(2)],
  [
    'a pill',
    '<nuvra-ui-tag-pill text="A" is-selected></nuvra-ui-tag-pill>',
    '<nuvra-ui-tag-pill text="A"></nuvra-ui-tag-pill>',
  ],
])('the state of %s can be told where the page has no colours', async (_name, ...states) => {
  // Registered before the emulation is switched on, so it is cleared even when an expectation
  // fails. An empty feature list drops the override for the tests that follow.
  onTestFinished(async () => {
    await cdp().send('Emulation.setEmulatedMedia', { features: [] });
  });
  await cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'forced-colors', value: 'active' }] });
  const pictures = [];
  // One state at a time is on the page, as the first element is removed before the second is
  // drawn.
  for (const state of states) {
    const element = await drawMarkup(state);
    await redrawn();
    pictures.push(await page.elementLocator(element).screenshot({ base64: true, save: false }));
    element.remove();
  }
  expect(pictures[0]).not.toBe(pictures[1]);
});
