import { firstValueFrom, timer } from 'rxjs';
import { FailedAnswer } from './answers';

/** Milliseconds before each further try. */
const pauses = [1000, 3000];
/** Who has waited longer than this for nothing is not kept waiting for another try. */
const patience = 10_000;

/** Whether a service takes a value that it was asked about for wrong. Any other failure says nothing of the value. */
export const isRejection = (error: unknown): boolean =>
  error instanceof FailedAnswer && [400, 404, 422].includes(error.status);

/** Asks a service about a value, and asks again when there was no usable answer. */
export async function insist<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const end = Date.now() + patience;
  for (const pause of pauses) {
    try {
      return await ask();
    } catch (error) {
      if (isRejection(error) || Date.now() > end) throw error;
    }
    await firstValueFrom(timer(pause));
  }
  return ask();
}
