/*
 * Checks the order of the wrapper's events and its visibility, on top of what testElement checks
 * with the example.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './page-wrapper.example';

testElement(example);

test('tells of its start before, and of its end after what stands in it has loaded', async () => {
  const host = create({ ...example, content: '<nuvra-ui-link text="Tarife"></nuvra-ui-link>' });
  const events = eventsOf(host, 'pageWrapperWillLoad', 'linkLoad', 'pageWrapperLoad');
  await draw(host);
  expect(events.map(([name]) => name)).toEqual(['pageWrapperWillLoad', 'linkLoad', 'pageWrapperLoad']);
  // Without the hydrated attribute the wrapper must still be visible, or the page in it would be
  // hidden too.
  host.removeAttribute('hydrated');
  expect(getComputedStyle(host).visibility).toBe('visible');
});
