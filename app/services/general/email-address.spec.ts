/*
 * Tries the pattern on quoted names, a bracketed IP address, doubled dots, umlauts, a domain
 * without a dot, and a trailing space.
 */
import { expect, test } from 'vitest';
import { EMAIL_REGEXP } from './email-address';

test.each([
  ['anna.ahrens@nuvra.example', true],
  ['ANNA+1@mail.nuvra.example', true],
  ['"anna ahrens"@nuvra.example', true],
  ['anna@[127.0.0.1]', true],
  ['anna..ahrens@nuvra.example', false],
  ['jörg@nuvra.example', false],
  ['anna@nuvra', false],
  ['anna@nuvra.example ', false],
  ['', false],
])('%j is an e-mail address: %s', (text, valid) => {
  expect(EMAIL_REGEXP.test(text)).toBe(valid);
});
