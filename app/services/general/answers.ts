import { isRecord, recordsOf } from './usable-data';

/** The answer to a request did not arrive, or can't be read: nobody knows whether the backend did what it was asked. */
export class LostAnswer extends Error {}

/** The backend did answer, but not with a success. The message, for the log, is the answer's JSON text. */
export class FailedAnswer extends Error {
  constructor(
    readonly status: number,
    readonly body?: unknown,
  ) {
    super(body === undefined ? '' : JSON.stringify(body));
  }
}

/** The login could not be renewed, and may still hold: what needs it can be tried again. */
export class LoginNotRenewed extends Error {}

/** The older backend's client sends nothing while nobody is signed in: such a change was not saved. */
export function demandAnswer<T>(answer: T | undefined): T {
  if (answer === undefined) throw new Error('Nobody is signed in');
  return answer;
}

/** A proxy's page of HTML may come with status 200 too. */
export function demandRecord<T>(answer: T | undefined): T {
  if (!isRecord(demandAnswer(answer))) throw new LostAnswer('No usable answer');
  return answer as T;
}

/** The same for a list. */
export function demandRecords<T>(answer: T[] | undefined): T[] {
  if (!Array.isArray(demandAnswer(answer))) throw new LostAnswer('No usable answer');
  return recordsOf(answer);
}

/** Whether a backend holds by now what was sent to it: all of it, or these fields. */
export const holds = <T extends object>(
  found: T | undefined,
  sent: T,
  fields = Object.keys(sent) as (keyof T)[],
): boolean => found !== undefined && fields.every((field) => (found[field] ?? '') === (sent[field] ?? ''));
