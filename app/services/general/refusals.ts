import { FailedAnswer } from './answers';
import { isRecord, isStringValid, recordsOf } from './usable-data';

/**
 * The code with which a backend refused a request: the empty text if the fault that it names has none, nothing if it
 * names no fault. What a screen says about a refusal has the code in its key, and `knownKey` falls back on a general text.
 */
export function codeOf(error: unknown): string | undefined {
  const answer = error instanceof FailedAnswer && isRecord(error.body) ? error.body : {};
  const [fault] = recordsOf(answer['errors'] as { code?: unknown }[] | undefined);
  return fault && (isStringValid(fault.code) ? fault.code : '');
}

/** Whether a provider or a backend takes the login no more. Anything else is trouble that passes. */
export const endsLogin = (error: unknown): boolean =>
  error instanceof FailedAnswer && [400, 401].includes(error.status);
