import {
  type CommunicationData,
  type CommunicationEntry,
  type ContactList,
  contactLists,
  defaultEntryOf,
} from '../../../services/customerdata/communication-data';

/** What the sheet edits of a list, default entries first. One without any gets an empty one to type into. */
export const editableEntries = (list: CommunicationEntry[] = []): CommunicationEntry[] =>
  defaultEntryOf(list) ? list : [{ defaultEntry: true, value: '' }, ...list];

export const withValueAt = (list: CommunicationEntry[], index: number, value: string): CommunicationEntry[] =>
  list.map((entry, place) => (place === index ? { ...entry, value } : entry));

/** The backend deletes what comes without a value. */
export function withDeleted(list: CommunicationEntry[], deleted: CommunicationEntry): CommunicationEntry[] {
  const isMeant = ({ entryId, defaultEntry, value }: CommunicationEntry) =>
    deleted.entryId ? entryId === deleted.entryId : !defaultEntry && value === deleted.value;
  return list.map((entry) => (isMeant(entry) ? { ...entry, value: '' } : entry));
}

/** The record to send, and which of its lists differ. An added entry that stayed empty is left out. */
export function changesOf(loaded: CommunicationData, edited: Record<ContactList, CommunicationEntry[]>) {
  const record = { ...loaded };
  for (const list of contactLists) {
    const unused = !defaultEntryOf(loaded[list]) && !edited[list][0]?.value;
    record[list] = edited[list].slice(unused ? 1 : 0);
  }
  const lists = contactLists.filter((list) => JSON.stringify(record[list]) !== JSON.stringify(loaded[list] ?? []));
  return { record, lists };
}
