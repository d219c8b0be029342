/*
 * Adds up the gzipped size of the scripts and styles that the built start page names beside
 * itself, and fails from 150 kB on.
 */
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';

test('what the browser loads before the first screen stays small', () => {
  const page = readFileSync('dist/app/index.html', 'utf8');
  const files = page.matchAll(/(?:src|href)="([\w-]+\.(?:js|css))"/g);
  const names = new Set(Array.from(files, ([, name]) => name!));
  // Without this, a page in which the expression finds nothing would pass with a sum of 0.
  expect(names.size).toBeGreaterThan(1);
  const kilobytes = Array.from(names, (name) => gzipSync(readFileSync(`dist/app/${name}`)).length / 1000);
  expect(kilobytes.reduce((sum, size) => sum + size, 0)).toBeLessThan(150);
});
