/*
 * Keeps a customer's e-mail addresses and phone numbers, separately for each backend, so a change
 * through one is not seen through the other. Until something is stored, contactData derives the
 * entries from the customer. A change is checked first, then adapted to its backend and stored as
 * a whole.
 */
import type { Request } from 'express';
import { normalEmail, normalNumber } from '../../contact-points';
import type { Customer } from '../../customers/customer';
import { demandBody, Refusal } from '../../refusal';

interface Entry {
  value: string;
  defaultEntry: boolean;
  /** Older backend. */
  entryId?: string;
  /** Newer platform: an e-mail address that is not confirmed yet. */
  valueNew?: string;
}

export interface ContactData {
  emails: Entry[];
  phones: Entry[];
  mobilephones: Entry[];
}

type Backend = 'nx' | 'legacy';

/**
 * For a wkcId ending in 123 the numbers are +49 3023125123 and +49 1713920023. Stored lists are
 * spread last and replace these defaults.
 */
export function contactData({ person, wkcId, contacts }: Customer, backend: Backend): ContactData {
  const only = (value: string) => [{ value, defaultEntry: true, ...(backend === 'legacy' && { entryId: '1' }) }];
  return {
    emails: only(person.email),
    phones: only(`+49 3023125${wkcId.slice(-3)}`),
    mobilephones: only(`+49 17139200${wkcId.slice(-2)}`),
    ...contacts?.[backend],
  };
}

/** A new e-mail address waits for the link that is mailed to it. */
export function changeNxContactData(req: Request, customer: Customer): ContactData {
  const sent = demandContactData(req);
  const before = contactData(customer, 'nx').emails;
  // Entries are matched by their place in the list. Sending B where A is stored keeps A as value
  // and puts B in valueNew; an entry beyond the stored ones is taken as sent.
  const emails = sent.emails.map((entry, place) => {
    const value = before[place]?.value ?? entry.value;
    return value === entry.value ? entry : { ...entry, value, valueNew: entry.value };
  });
  return store(customer, 'nx', { ...sent, emails });
}

/** A further entry without a value is deleted. */
export function changeLegacyContactData(req: Request, customer: Customer): ContactData {
  const { emails, phones, mobilephones } = demandContactData(req);
  // A default entry stays even when it is empty. An entryId that was sent wins over the 1 given
  // here.
  const kept = (list: Entry[]) =>
    list.filter(({ value, defaultEntry }) => value || defaultEntry).map((entry) => ({ entryId: '1', ...entry }));
  return store(customer, 'legacy', { emails: kept(emails), phones: kept(phones), mobilephones: kept(mobilephones) });
}

function store(customer: Customer, backend: Backend, data: ContactData): ContactData {
  // Spreading the old contacts keeps the other backend's lists.
  customer.contacts = { ...customer.contacts, [backend]: data };
  return data;
}

function demandContactData(req: Request): ContactData {
  const { emails, phones, mobilephones } = demandBody(req) as unknown as ContactData;
  // An empty value passes, as a deletion is sent that way. The normal form only serves as a check;
  // the value is stored as it was written.
  const usable = (list: Entry[], normal: (value: string) => string | undefined) =>
    Array.isArray(list) && list.every((entry) => entry?.value === '' || normal(entry?.value));
  // One e-mail address must remain, while the phone lists may be empty.
  if (!usable(emails, normalEmail) || !emails.some(({ value }) => value)) throw new Refusal(400, 'ERR_EMAIL');
  if (!usable(phones, normalNumber) || !usable(mobilephones, normalNumber)) throw new Refusal(400, 'ERR_PHONE');
  return { emails, phones, mobilephones };
}
