import { expect, test } from 'vitest';
import { withValues } from './edited-entries';

test('a value goes into the default entry, else the first, and the loaded record stays as it is', () => {
  const loaded = {
    emails: [{ value: 'a' }, { value: 'b', defaultEntry: true }],
    phones: [{ value: '1' }, { value: '2' }],
    mobilephones: [],
    faxes: ['kept'],
  };
  expect(withValues(loaded, { emails: 'c', phones: '', mobilephones: '' })).toEqual({
    emails: [{ value: 'a' }, { value: 'c', defaultEntry: true }],
    phones: [{ value: '' }, { value: '2' }],
    mobilephones: [],
    faxes: ['kept'],
  });
  expect(loaded.emails[1]!.value).toBe('b');
});
