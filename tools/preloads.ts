import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { commonElements } from '../design-system/common-chunk';

const folder = 'dist/app/nuvra-ui';
const codeOf = (file: string) => readFileSync(`${folder}/${file}`, 'utf8');

/** The registry and the elements of the login page, with all that they import. */
export function firstFiles(): Set<string> {
  const holdsOne = new RegExp(` as nuvra_ui_(${commonElements.join('|')})\\b`);
  const entries = readdirSync(folder).filter((file) => file.endsWith('.entry.js') && holdsOne.test(codeOf(file)));
  const files = new Set(['nuvra-ui.esm.js', ...entries]);
  for (const file of files)
    for (const [, imported] of codeOf(file).matchAll(/(?:from|import)"\.\/([^"]+)"/g)) files.add(imported!);
  return files;
}

/** Names the first elements' files in the built start page. Else each is found only when the one before has run. */
export function writePreloads(): void {
  const links = Array.from(firstFiles(), (file) => `<link rel="modulepreload" href="nuvra-ui/${file}">`);
  const page = readFileSync('dist/app/index.html', 'utf8');
  writeFileSync('dist/app/index.html', page.replace('</body>', `${links.join('')}</body>`));
}
