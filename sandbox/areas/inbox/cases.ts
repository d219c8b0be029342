import type { NxAccount } from '../../customers/customer';
import { day, german } from '../../day';
import { demandBody, Refusal } from '../../refusal';
import type { Supply } from '../../supply';
import type { Asked } from '../area';
import { demand } from './files';
import type { Letter } from './postbox';

interface Comment {
  dateSorting: string;
  date: string;
  time: string;
  comment: string;
  /** "nuvra" is the supplier. */
  name: string;
}

/** What a customer has asked of the customer service. The postbox lists it without its comments. */
export interface Case extends Letter {
  caseStatus: 'new' | 'working' | 'onhold' | 'closed';
  origin?: string;
  /** Newest first. */
  comments: Comment[];
}

const clock = new Intl.DateTimeFormat('de-DE', { timeZone: 'Europe/Berlin', timeStyle: 'short' });

function commentOf(name: string, comment: string, date = day(0), time = clock.format()): Comment {
  return { dateSorting: `${date} ${time}`, date: german(date), time, comment, name };
}

const entryOf = (documentId: string, date: string) => ({
  documentId,
  description: 'Anfrage',
  creationDate: date,
  sentDate: date,
  read: true,
  mimeType: 'case',
});

/** Who has had an invoice has asked twice: one case is closed, the other waits for the customer. */
export function casesOf({ id, readings }: Supply): Case[] {
  if (readings.length < 2) return [];
  return [
    {
      ...entryOf(`${id}-C1`, day(-200)),
      caseStatus: 'closed',
      origin: 'Telefon',
      comments: [commentOf('nuvra', 'Wie besprochen haben wir Ihre Unterlagen erneut versandt.', day(-200), '14:05')],
    },
    {
      ...entryOf(`${id}-C2`, day(-9)),
      caseStatus: 'onhold',
      origin: 'Web',
      comments: [
        commentOf('nuvra', 'Gern prüfen wir das. Wann haben Sie den Zähler abgelesen?', day(-8), '10:42'),
        commentOf('customer', 'Mein Verbrauch kommt mir zu hoch vor. Können Sie ihn prüfen?', day(-9), '18:17'),
      ],
    },
  ];
}

/** A request by the contact form becomes a case. */
export function openCase(account: NxAccount, text: string): void {
  const cases = account.resources.postbox?.cases;
  const entry = entryOf(`${account.id}-C${(cases?.length ?? 0) + 1}`, day(0));
  cases?.push({ ...entry, caseStatus: 'new', origin: 'Web', comments: [commentOf('customer', text)] });
}

const findCase = (account: NxAccount, id: unknown): Case =>
  demand(account.resources.postbox?.cases.find(({ documentId }) => documentId === id));

export function readCase({ req, account }: Asked<NxAccount>): Comment[] {
  const found = findCase(account, req.query['id']);
  found.read = true;
  return found.comments;
}

/** With the answer it is the customer service's turn again. */
export function answerCase({ req, account }: Asked<NxAccount>): void {
  const { comment, caseId } = demandBody(req);
  if (typeof comment !== 'string' || comment === '') throw new Refusal(400, 'ERR_COMMENT');
  const found = findCase(account, caseId);
  if (found.caseStatus !== 'onhold') throw new Refusal(409, 'ERR_CASE_NOT_ON_HOLD');
  found.comments.unshift(commentOf('customer', comment));
  found.caseStatus = 'working';
}
