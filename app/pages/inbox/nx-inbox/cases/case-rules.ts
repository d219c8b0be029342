import { germanDay, laterFirst } from '../../../../services/general/dates';
import type { CaseComment } from '../../../../services/postbox/case.service';
import type { TextOf } from '../../../../services/general/texts';
import type { PostboxDocument } from '../../../../services/postbox/postbox';

type Case = Pick<PostboxDocument, 'origin' | 'caseStatus'>;

/** The origins that have a text of their own. */
const namedOrigins = ['WEB', 'TELEFON'];

/** Those that have texts. */
const knownStatuses = ['NEW', 'WORKING', 'ONHOLD', 'CLOSED'];

const icons: Record<string, string | undefined> = { new: 'notification_outline', closed: 'radio_checkbox_tick' };

/** The text key of what a case is called. */
export function caseTitleOf({ origin }: Case): string {
  const key = origin?.toUpperCase() ?? '';
  return namedOrigins.includes(key) ? `INBOX.CHAT.ORIGIN.${key}` : 'INBOX.CHAT.MY_ISSUE';
}

/** One that the app doesn't know shows in the backend's own word. */
export function caseStatusOf({ caseStatus }: Case, text: TextOf) {
  if (!caseStatus) return undefined;
  const key = caseStatus.toUpperCase();
  return {
    label: knownStatuses.includes(key) ? text(`INBOX.CHAT.${key}`) : caseStatus,
    icon: icons[caseStatus] ?? 'contract',
    color: key === 'CLOSED' ? 'darkgrey' : 'turquoise',
  };
}

/** What the status means for the customer. */
export function describeStatus({ caseStatus }: Case, caseDate: string | undefined, text: TextOf): string {
  const date = germanDay(caseDate);
  if (caseStatus === 'onhold' && date) return text('INBOX.CHAT.CASE.ONHOLD_WITH_DATE', { date });
  const key = caseStatus?.toUpperCase() ?? '';
  return knownStatuses.includes(key) ? text(`INBOX.CHAT.CASE.${key}`) : '';
}

/** When and how the customer asked; the empty text without a date. */
export function describeDate({ origin }: Case, date: string | undefined, text: TextOf): string {
  const caseDate = germanDay(date);
  if (!caseDate) return '';
  if (!origin) return text('INBOX.CHAT.CASE_DATE', { caseDate });
  const caseOrigin = origin === 'Web' ? text('INBOX.CHAT.WEB') : origin;
  return text('INBOX.CHAT.CASE_DATE_ORIGIN', { caseOrigin, caseDate });
}

export const oldestFirst = (comments: CaseComment[]): CaseComment[] =>
  [...comments].sort((a, b) => laterFirst(b.dateSorting, a.dateSorting));
