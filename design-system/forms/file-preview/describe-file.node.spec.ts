/*
 * Pins where sizeText changes units and how it rounds, and which lengths shortName leaves alone.
 */
import { expect, test } from 'vitest';
import { shortName, sizeText } from './describe-file';

test.each([
  [0, '0 Bytes'],
  [900, '900 Bytes'],
  [901, '0.88 KB'],
  [1536, '1.5 KB'],
  [921_601, '0.88 MB'],
  [2 ** 31, '2 GB'],
  [1000 * 2 ** 30, '1000 GB'],
])('%i bytes are %s', (bytes, text) => expect(sizeText(bytes)).toBe(text));

test('a long name loses its middle and keeps its ending', () => {
  // 150 characters: "bcd" stands at 138 to 140, so the ten "e" must go.
  const base = 'a'.repeat(137) + 'bcd' + 'e'.repeat(10);
  expect(shortName(base.slice(0, 139))).toBe(base.slice(0, 139));
  expect(shortName(base)).toBe(`${'a'.repeat(137)}...bcd`);
  expect(shortName(`${base}.tar.gz`)).toBe(`${'a'.repeat(137)}...bcd.gz`);
});
