/*
 * Makes up a customer's post from the supply's billed years, adds letters when an account changes,
 * and answers the requests to list and fetch them. The letters live in the account's postbox
 * resource: lettersOf fills an array of them once, while sendLetter, listPostbox and letterFile
 * work on the array stored in the account. Its order is oldest first, and the numbering of new
 * letters builds on its length. Fetching a letter sets its read flag, which lowers the unread
 * count of the next listing.
 */
import { day, german } from '../../day';
import { billedYears } from '../../figures';
import { readingDay, type Supply } from '../../supply';
import { type AskedOfEither, demand, sendFile } from './files';

export interface Letter {
  documentId: string;
  description: string;
  creationDate: string;
  /** Newer platform. */
  sentDate?: string;
  read: boolean;
  mimeType: string;
}

/** A supply that has yet to begin is confirmed already. */
const todayAtLatest = (date: string): string => (date < day(0) ? date : day(0));

/** Oldest first. The newest is unread on the newer platform, and on the older backend while it is fresh. */
export function lettersOf(supply: Supply, backend: 'NX' | 'Legacy'): Letter[] {
  // Readings are counted backwards, 0 being the latest. With two billed years the letters are the
  // confirmation, the bill of reading 1, the request to read the meter and the bill of reading 0,
  // numbered 1 to 4. With none there is just the confirmation.
  const years = billedYears(supply).length;
  const written = [{ description: 'Vertragsbestätigung', reading: years, days: 0 }];
  for (let reading = years - 1; reading >= 0; reading--) {
    // The request precedes the latest reading by 14 days, so it has to be pushed before that
    // reading's bill to keep the order.
    if (reading === 0) written.push({ description: 'Bitte lesen Sie Ihren Zähler ab', reading, days: -14 });
    written.push({ description: `Jahresabrechnung ${readingDay(supply, reading).slice(0, 4)}`, reading, days: 1 });
  }
  const fresh = backend === 'NX' || supply.lastReading < 7;
  return written.map(({ description, reading, days }, place) => ({
    documentId: `${supply.id}-${place + 1}`,
    description,
    creationDate: todayAtLatest(readingDay(supply, reading, days)),
    ...(backend === 'NX' && { sentDate: todayAtLatest(readingDay(supply, reading, days + 1)) }),
    read: !fresh || place < written.length - 1,
    mimeType: 'application/pdf',
  }));
}

/** A letter of today, as the backends write one when something has been changed. */
export function sendLetter(account: AskedOfEither['account'], description: string): void {
  // An account without a postbox gets no letter, and the change that called for one still goes
  // through.
  const documents = account.resources.postbox?.documents;
  // The number is the current count plus one, which stays unique as long as letters are appended
  // and none is removed.
  documents?.push({
    documentId: `${account.id}-${documents.length + 1}`,
    description,
    creationDate: day(0),
    ...('loggedWkcid' in account && { sentDate: day(0) }),
    read: false,
    mimeType: 'application/pdf',
  });
}

export function listPostbox({ req, account, href }: AskedOfEither) {
  const postbox = demand(account.resources.postbox);
  // Cases are listed when the query asks for them and names this very contract; otherwise the
  // answer holds letters alone.
  const withCases = req.query['addCustomerCases'] === 'true' && req.query['contractId'] === account.id;
  const cases = withCases && 'cases' in postbox ? postbox.cases : [];
  const link = (rel: string, resource: string, id: string) => [{ rel, href: href(resource, { id }) }];
  const documents = [
    ...postbox.documents.map((letter) => ({ ...letter, links: link('document', 'document', letter.documentId) })),
    ...cases.map((entry) => ({ ...entry, comments: undefined, links: link('self', 'case', entry.documentId) })),
  ];
  // Cases count towards the unread number too, as the filter runs over the joined list.
  return { unread: documents.filter(({ read }) => !read).length, documents };
}

/** A letter that was fetched counts as read. */
export function letterFile(asked: AskedOfEither): void {
  const { req, account } = asked;
  const letter = demand(account.resources.postbox?.documents.find(({ documentId }) => documentId === req.query['id']));
  letter.read = true;
  sendFile(asked, letter.description, [`Schreiben ${letter.documentId} vom ${german(letter.creationDate)}`]);
}
