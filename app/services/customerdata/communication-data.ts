import { demandRecord } from '../general/answers';
import { recordsOf } from '../general/usable-data';

export interface CommunicationEntry {
  /** Empty when there is none. */
  value?: string;
  defaultEntry?: boolean;
  /** Older backend. */
  entryId?: string;
  /** Newer platform: the new e-mail address, until the customer follows the link that was mailed to it. */
  valueNew?: string;
}

export const contactLists = ['emails', 'phones', 'mobilephones'] as const;
export type ContactList = (typeof contactLists)[number];

/** How the customer can be reached. A change sends the whole record back, with the fields that the app doesn't know. */
export type CommunicationData = Partial<Record<ContactList, CommunicationEntry[]>>;

export type NxChannel = 'EMAIL' | 'POSTMAIL';
export type LegacyChannel = 'EMAIL_WITH_LINK' | 'EMAIL_WITH_ATTACHMENT' | 'PAPER';

/** How invoices and letters arrive. */
export interface CommunicationPrefs {
  /** Newer platform. */
  communicationChannel?: NxChannel;
  /** Older backend. */
  type?: LegacyChannel;
}

export const defaultEntryOf = (list: CommunicationEntry[] | undefined): CommunicationEntry | undefined =>
  list?.find(({ defaultEntry }) => defaultEntry);

/** Fails unless the answer is contact data whose lists can be walked. */
export function demandContactData(answer: CommunicationData | undefined): CommunicationData {
  const data = { ...demandRecord(answer) };
  for (const name of contactLists) if (data[name]) data[name] = recordsOf(data[name]);
  return data;
}

/** Whether a backend holds by now what was sent to it. A new e-mail address may still wait for its confirmation. */
export const holdsContacts = (found: CommunicationData, sent: CommunicationData): boolean =>
  contactLists.every((name) => {
    const there = (found[name] ?? []).filter(({ value, valueNew }) => value || valueNew);
    const wanted = (sent[name] ?? []).filter(({ value }) => value);
    const isSame = (own: CommunicationEntry, { value }: CommunicationEntry) =>
      [own.value, own.valueNew].includes(value);
    return (
      there.length === wanted.length &&
      wanted.every((entry) => there.some((own) => isSame(own, entry))) &&
      there.every((own) => wanted.some((entry) => isSame(own, entry)))
    );
  });

/** Each list with its default entries first; one that was left out has an empty default entry. */
export function withDefaultsFirst(data: CommunicationData): CommunicationData {
  const sorted = (list: CommunicationEntry[] | undefined) =>
    list
      ? [...list.filter((entry) => entry.defaultEntry), ...list.filter((entry) => !entry.defaultEntry)]
      : [{ defaultEntry: true, value: '' }];
  return { ...data, emails: sorted(data.emails), phones: sorted(data.phones), mobilephones: sorted(data.mobilephones) };
}
