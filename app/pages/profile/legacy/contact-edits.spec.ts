import { expect, test } from 'vitest';
import { changesOf, editableEntries, withDeleted, withValueAt } from './contact-edits';

const own = { value: 'a', defaultEntry: true };
const further = { value: 'b' };
const loaded = { emails: [own, further], phones: [], mobilephones: [further] };
const edited = { emails: loaded.emails, phones: editableEntries([]), mobilephones: editableEntries([further]) };

test('an entry that is only there to type into is no change until it has a value', () => {
  expect(changesOf(loaded, edited)).toEqual({ record: loaded, lists: [] });
  expect(changesOf(loaded, { ...edited, phones: withValueAt(edited.phones, 0, '030') })).toEqual({
    record: { ...loaded, phones: [{ value: '030', defaultEntry: true }] },
    lists: ['phones'],
  });
});

test('deleting an entry without an id leaves the others that have none', () => {
  expect(withDeleted(loaded.emails, further)).toEqual([own, { value: '' }]);
});
