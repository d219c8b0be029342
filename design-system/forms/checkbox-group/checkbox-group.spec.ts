/*
 * Runs the shared element tests on the example, then checks that the group reaches only checkboxes
 * that are its direct children.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './checkbox-group.example';

testElement(example);

test('gives its size and colours to its own checkboxes only', async () => {
  const content = `
    <nuvra-ui-checkbox scheme="darkgrey" size="small"></nuvra-ui-checkbox>
    <p><nuvra-ui-checkbox scheme="darkgrey" size="small"></nuvra-ui-checkbox></p>`;
  const group = await draw(create({ ...example, content }));
  const looks = () =>
    Array.from(group.querySelectorAll('nuvra-ui-checkbox'), ({ scheme, size }) => [scheme, size].join(' '));
  // The group's missing scheme overwrites the first box's darkgrey, hence the empty text before
  // the blank; the box inside the paragraph keeps both.
  expect(looks()).toEqual([' normal', 'darkgrey small']);
  Object.assign(group, { scheme: 'red', size: 'small' });
  expect(looks()).toEqual(['red small', 'darkgrey small']);
  group.append(document.createElement('nuvra-ui-checkbox'));
  await expect.poll(looks).toEqual(['red small', 'darkgrey small', 'red small']);
});
