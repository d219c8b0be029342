import type { LoadState } from '../general/cached-load';
import { codeOf, endsLogin } from '../general/refusals';
import type { ErrorModalOptions } from '../modal/modal-options';
import { type AccountLists, holdsNothing } from './account-choice';
import type { BackendType } from './contract-account';
import { explainsMissingAccount, noAccountSheet } from './no-account-sheet';

const failed = ({ status }: LoadState<unknown>) => status === 'FAILED';

/**
 * What the customer is told when the failure of a list ends the session. Nothing where that goes on: there may be an
 * account yet, after an outage too.
 */
export function endOfSession(
  failure: unknown,
  { nx, legacy, autoregistration }: AccountLists,
  backendType: BackendType,
): ErrorModalOptions | undefined {
  if (backendType === 'NX') {
    const code = codeOf(failure);
    if (!failed(nx) || code === undefined) return undefined; // a proxy on the way refuses too, but names no fault
    return endsLogin(failure) || explainsMissingAccount(code) ? noAccountSheet(code) : undefined;
  }
  const nothingLeft =
    backendType === 'Legacy'
      ? [legacy, autoregistration].every(holdsNothing)
      : [nx, legacy, autoregistration].every(failed);
  return nothingLeft && endsLogin(failure) ? noAccountSheet() : undefined;
}
