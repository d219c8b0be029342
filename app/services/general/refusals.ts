import { isRecord, isValidJSONString } from './usable-data';

/** What a backend said with a refusal; empty if that was a page or nothing. Absent if the request had no answer. */
export function answerOf(error: unknown): { errors?: { code?: string }[] } | undefined {
  if (!(error instanceof Error)) return undefined;
  if (error.message === '') return {};
  if (!isValidJSONString(error.message)) return undefined;
  const answer: unknown = JSON.parse(error.message);
  return isRecord(answer) ? answer : {};
}
