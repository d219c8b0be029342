/*
 * Pins the greeting's limits by testing the hours on both sides of noon and of six.
 */
import { expect, test } from 'vitest';
import { salutationAt } from './image-header.component';

test.each([
  [0, 'MORNING'],
  [11, 'MORNING'],
  [12, 'DAY'],
  [17, 'DAY'],
  [18, 'EVENING'],
])('the greeting at %i o’clock', (hour, salutation) => {
  expect(salutationAt(hour)).toBe(`global.SALUTATIONS.${salutation}`);
});
