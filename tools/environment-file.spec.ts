import { expect, test } from 'vitest';
import type { Environment } from '../app/environments/environment';
import example from '../app/environments/example.json';
import { faultsOf, readEnvironment } from './environment-file';

// A key that is new to the environment belongs into example.json as well.
const { record, supplier } = example satisfies Environment;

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

test.each([
  ['nowhere.json', /^nowhere\.json .*no such file/s],
  ['README.md', /^README\.md .*no JSON/s],
  ['package.json', /^package\.json .*missing: record.*unknown: scripts/s],
])('refuses %s by its name', (file, message) => {
  expect(() => readEnvironment(file)).toThrow(message);
});
