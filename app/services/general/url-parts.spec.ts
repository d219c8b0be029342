/*
 * Pins down how parameters are read from an address and written into one, with addresses that lack
 * a value, repeat a name's ending or are no address at all.
 */
import { describe, expect, test } from 'vitest';
import { getURLParams, sanitizeUrl, transformObjectToUrlParameter } from './url-parts';

describe('addresses', () => {
  test.each([
    ['the first of a fragment', 'app://a#id_token=x&b=1', 'x'],
    ['behind others', 'app://a?b=1&id_token=x#c', 'x'],
    ['not one whose name only ends alike', 'app://a#xid_token=x', undefined],
    ['without a value', 'app://a#id_token&b', ''],
    ['with blanks', 'app://a?id_token=a+b%20c', 'a b c'],
  ])('give a parameter: %s', (_, url, value) => {
    expect(getURLParams('id_token', url)).toBe(value);
  });

  test('are reported without what identifies somebody', () => {
    expect(sanitizeUrl('https://nuvra.example/a/b?cid=1#token=2')).toBe('https://nuvra.example/a/b');
    // Text without a scheme makes `new URL` throw, so `parseUrl` gives nothing and the result is
    // empty.
    expect(sanitizeUrl('PRIVACY')).toBe('');
  });

  test('take any text as a parameter', () => {
    expect(transformObjectToUrlParameter({ a: 'x & y', b: 'ü' })).toBe('a=x%20%26%20y&b=%C3%BC');
    expect(transformObjectToUrlParameter({})).toBe('');
  });
});
