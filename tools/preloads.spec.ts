/*
 * Compares the first word of each file name with the expected list; needs a built app.
 */
import { expect, test } from 'vitest';
import { commonElements } from '../design-system/common-chunk';
import { firstFiles } from './preloads';

test('the start page is told of the registry, of each common element, and of the two files that they share', () => {
  // `nuvra-ui-button…` would give `button`, but `nuvra-ui.esm.js` gives `nuvra`, as no hyphen
  // follows `ui`.
  const names = Array.from(firstFiles(), (file) => /^(?:nuvra-ui-)?([a-z]+)/.exec(file)![1]!);
  expect(names.toSorted()).toEqual([...commonElements, 'common', 'nuvra', 'runtime'].toSorted());
});
