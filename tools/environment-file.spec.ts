/*
 * Checks how an environment file is read and judged. `faultsOf` gets values directly and has to
 * list every fault, while `readEnvironment` gets files and has to refuse them with a message that
 * names the file. Broken files are written to a temporary folder.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { Environment } from '../app/environments/environment';
import example from '../app/environments/example.json';
import { faultsOf, readEnvironment } from './environment-file';

// A key that is new to the environment belongs into example.json as well.
const { record, supplier } = example satisfies Environment;

async function written(text: string): Promise<string> {
  const folder = await mkdtemp(join(tmpdir(), 'environment-'));
  // Registered before the file is written, so the folder goes even if the test fails.
  onTestFinished(() => rm(folder, { recursive: true }));
  const file = join(folder, 'environment.json');
  await writeFile(file, text);
  return file;
}

test('the example shows the whole form', () => {
  expect(readEnvironment('app/environments/example.json')).toEqual(example);
});

test.each<[unknown, string[]]>([
  [{}, ['missing: record', 'missing: supplier']],
  [[], ['not a record: the file']],
  [{ record: { ...record, sProductSwitchCredential: 'optional' }, supplier }, []],
  [
    {
      record: { ...record, production: 'true', env: null, sTypo: '' },
      supplier: { ...supplier, survey: { PROD: supplier.survey.PROD } },
    },
    [
      'not a string: record.env',
      'not a boolean: record.production',
      'unknown: record.sTypo',
      'missing: supplier.survey.DEV',
    ],
  ],
])('tells all that is wrong with an environment: %#', (environment, faults) => {
  expect(faultsOf(environment)).toEqual(faults);
});

// The paths are relative, so the tests have to run from the project's root.
test.each([
  ['nowhere.json', /^nowhere\.json .*no such file/s],
  ['README.md', /^README\.md .*no JSON, from line 1 /s],
  ['package.json', /^package\.json .*missing: record.*unknown: scripts/s],
])('refuses %s by its name', (file, message) => {
  expect(() => readEnvironment(file)).toThrow(message);
});

test.each([
  ['{\n  "credential": "geheim",\n}', 3],
  ['{\n  "credentials": ["geheim",\n  ]\n}', 3],
  ['{\n  "credential": geheim\n}', 2],
  ['{\n  "credential": "geheim\n}', 2],
  ['{\n  "credential": "geheim"', 2],
])('names the line where a file ceases to be JSON, not its text: %j', async (text, line) => {
  const file = await written(text);
  // The lookahead fails if the value turns up after the line number; a parser's own message may
  // quote it.
  expect(() => readEnvironment(file)).toThrow(new RegExp(`no JSON, from line ${line} (?!.*geheim)`, 's'));
});

// JSON.parse rejects a leading U+FEFF, so the reader has to drop it first.
test('a byte-order mark is no fault', async () => {
  expect(readEnvironment(await written(`\uFEFF${JSON.stringify(example)}`))).toEqual(example);
});
