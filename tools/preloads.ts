import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { commonElements } from '../design-system/common-chunk';

const folder = 'dist/app/nuvra-ui';
const registry = 'nuvra-ui.esm.js';
const codeOf = (file: string) => readFileSync(`${folder}/${file}`, 'utf8');

/** The registry and the elements of the login page, with all that they import. */
export function firstFiles(): Set<string> {
  const holdsOne = new RegExp(` as nuvra_ui_(${commonElements.join('|')})\\b`);
  const entries = readdirSync(folder).filter((file) => file.endsWith('.entry.js') && holdsOne.test(codeOf(file)));
  const files = new Set([registry, ...entries]);
  for (const file of files)
    for (const [, imported] of codeOf(file).matchAll(/(?:from|import)"\.\/([^"]+)"/g)) files.add(imported!);
  return files;
}

/** Chromium then compiles the file on another thread while it arrives, not each function at its first call. */
function markForEagerCompiling(file: string): void {
  writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
}

/** The registry runs at once, while the browser is still reading the app's far larger file. */
const tagFor = (file: string) =>
  file === registry
    ? `<script type="module" async src="nuvra-ui/${file}"></script>`
    : `<link rel="modulepreload" href="nuvra-ui/${file}">`;

/** Names the first elements' files in the built start page. Else each is found only when the one before has run. */
export function writePreloads(): void {
  const files = [...firstFiles()];
  const page = readFileSync('dist/app/index.html', 'utf8');
  writeFileSync('dist/app/index.html', page.replace('</body>', `${files.map(tagFor).join('')}</body>`));
  for (const file of files) markForEagerCompiling(`${folder}/${file}`);
  markForEagerCompiling(`dist/app/${/main-\w+\.js/.exec(page)![0]}`);
}
