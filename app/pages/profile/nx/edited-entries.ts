import {
  type CommunicationData,
  type CommunicationEntry,
  type ContactList,
  contactLists,
  defaultEntryOf,
} from '../../../services/customerdata/communication-data';

const editedEntry = (list: CommunicationEntry[] | undefined) => defaultEntryOf(list) ?? list?.[0];

export const editedValue = (data: CommunicationData | undefined, list: ContactList): string =>
  editedEntry(data?.[list])?.value ?? '';

/** The record with these values in its edited entries, and all else as it was. A first value gets an entry. */
export function withValues(data: CommunicationData, values: Record<ContactList, string>): CommunicationData {
  const changed = structuredClone(data);
  for (const list of contactLists) {
    const [entry, value] = [editedEntry(changed[list]), values[list]];
    if (entry) entry.value = value;
    else if (value) changed[list] = [{ value, defaultEntry: true }];
  }
  return changed;
}
