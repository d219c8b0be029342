/*
 * Builds the icon set once into a fresh temporary folder, from which both tests read. The first
 * compares names found in the source code with the keys of the sizes file, the second searches the
 * finished drawings for colour attributes.
 */
import { mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { buildIcons } from './icons';

const cdn = mkdtempSync(join(tmpdir(), 'icons-'));
buildIcons(cdn);
const set = join(cdn, 'icons/2.20.0');
const read = (file: string) => readFileSync(join(set, file), 'utf8');

test('every icon that the code names has a drawing', () => {
  const named = ['app', 'design-system'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.spec)\.(ts|tsx|html)$/.test(file))
      .flatMap((file) => {
        const code = readFileSync(join(folder, file), 'utf8');
        // Finds names written out as `icon="home"`, `[icon]="'home'"`, `icon: 'home'` or in the
        // `name` of the element. A name put together at run time is not seen.
        const names = code.matchAll(/(?:<nuvra-ui-icon\b[^>]*\sname="|icon(?:-?name)?(?:="|\]="'|: '))(\w+)["']/gi);
        return Array.from(names, ([, name]) => ({ file, name: name! }));
      }),
  );
  const drawn = Object.keys(JSON.parse(read('metadata/icon-sizes.json')) as object);
  expect(named).not.toEqual([]);
  expect(named.filter(({ name }) => !drawn.includes(name))).toEqual([]);
});

test('drawings leave their colour to the elements', () => {
  const files = ['icons', 'pictograms'].flatMap((kind) => readdirSync(join(set, kind)).map((file) => join(kind, file)));
  // `stroke-width=` may stay, because the equals sign must follow the word directly.
  expect(files.filter((file) => /(fill|stroke|style)=/.test(read(file)))).toEqual([]);
});
