import { germanDay, laterFirst } from '../../../../services/general/dates';
import type { CaseComment } from '../../../../services/postbox/case.service';
import type { PostboxDocument } from '../../../../services/postbox/postbox';

type Case = Pick<PostboxDocument, 'origin' | 'caseStatus'>;
type Translate = (key: string, values?: Record<string, string>) => string;

/** The origins that have a text of their own. */
const namedOrigins = ['WEB', 'TELEFON'];

const icons: Record<string, string | undefined> = { new: 'notification_outline', closed: 'radio_checkbox_tick' };

/** The text key of what a case is called. */
export function caseTitleOf({ origin }: Case): string {
  const key = origin?.toUpperCase() ?? '';
  return namedOrigins.includes(key) ? `INBOX.CHAT.ORIGIN.${key}` : 'INBOX.CHAT.MY_ISSUE';
}

export function caseStatusOf({ caseStatus }: Case): { label: string; icon: string; color: string } | undefined {
  if (!caseStatus) return undefined;
  const key = caseStatus.toUpperCase();
  return {
    label: `INBOX.CHAT.${key}`,
    icon: icons[caseStatus] ?? 'contract',
    color: key === 'CLOSED' ? 'darkgrey' : 'turquoise',
  };
}

/** What the status means for the customer. */
export function describeStatus({ caseStatus }: Case, caseDate: string | undefined, translate: Translate): string {
  const date = germanDay(caseDate);
  if (caseStatus === 'onhold' && date) return translate('INBOX.CHAT.CASE.ONHOLD_WITH_DATE', { date });
  return caseStatus ? translate(`INBOX.CHAT.CASE.${caseStatus.toUpperCase()}`) : '';
}

/** When and how the customer asked; the empty text without a date. */
export function describeDate({ origin }: Case, date: string | undefined, translate: Translate): string {
  const caseDate = germanDay(date);
  if (!caseDate) return '';
  if (!origin) return translate('INBOX.CHAT.CASE_DATE', { caseDate });
  const caseOrigin = origin === 'Web' ? translate('INBOX.CHAT.WEB') : origin;
  return translate('INBOX.CHAT.CASE_DATE_ORIGIN', { caseOrigin, caseDate });
}

export const oldestFirst = (comments: CaseComment[]): CaseComment[] =>
  [...comments].sort((a, b) => laterFirst(b.dateSorting, a.dateSorting));
