/*
 * Checks the two heading helpers as plain functions, without drawing an element.
 */
import { expect, test } from 'vitest';
import { clampHeadingSize, nextHeadingLevel } from './headings';

test('the next heading is one level lower, h5 at the lowest', () => {
  // Only a missing tag takes the fallback, in lower case but not a level lower; a span gives
  // undefined.
  expect(['H2', 'h5', 'span', undefined].map((tag) => nextHeadingLevel(tag, 'H4'))).toEqual([
    'h3',
    'h5',
    undefined,
    'h4',
  ]);
});

test('a size outside the allowed ones becomes the nearest', () => {
  const sizes = ['h1', 'h4', 'h6', undefined].map((size) => clampHeadingSize(['h3', 'h4', 'h5'], size));
  expect(sizes).toEqual(['h3', 'h4', 'h5', undefined]);
});
