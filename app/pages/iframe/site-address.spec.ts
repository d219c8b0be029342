/*
 * Checks which paths of a home move become an address and which are refused.
 */
import { expect, test } from 'vitest';
import { siteAddress } from './site-address';

const site = 'https://nuvra.example';

// Appended to the site, `.other.example/x` would yield the host `nuvra.example.other.example`, and
// `@` would turn the site's name into user information before a foreign host.
test.each([
  ['/de/wechsel', 'PROD', `${site}/de/wechsel.html`],
  ['/content/nuvra-de-zwei/de/wechsel.html', 'PROD', `${site}/de/wechsel.html`],
  ['/de/umzug', 'UAT', '/de/umzug.html'],
  [undefined, 'PROD', undefined],
  ['.other.example/x', 'PROD', undefined],
  ['@other.example/x', 'PROD', undefined],
  ['//other.example/x', 'UAT', undefined],
  ['/\\other.example/x', 'UAT', undefined],
  ['https://nuvra.example/x', 'UAT', undefined],
])('a move that begins at %s in %s opens %s', (path, env, address) => {
  expect(siteAddress(path, 'HOME_MOVE', { env, sRavevIzUrl: site })).toBe(address);
});
