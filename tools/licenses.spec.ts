/*
 * Holds the collected licences against `package.json` and checks that their texts are there.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { collectLicenses } from './licenses';

test('the licences are those of the packages that the app ships', () => {
  const listed = collectLicenses().flatMap(({ aLicenses }) => aLicenses);
  const { dependencies, devDependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as Record<string, object>;
  // More names are allowed, since dependencies bring packages of their own.
  expect(listed.map(({ name }) => name)).toEqual(
    expect.arrayContaining([...Object.keys(dependencies!), '@ionic/core']),
  );
  // The order counts here: it follows the sorted publishers.
  expect(listed.filter(({ name }) => name in devDependencies!).map(({ name }) => name)).toEqual([
    'ionicons',
    '@stencil/core',
  ]);
  // A text under 500 characters passes only if it is marked as a link.
  expect(listed.filter(({ licenseText, bIsLink }) => licenseText.length < 500 && !bIsLink)).toEqual([]);
});
