import type { LoadState } from '../general/cached-load';
import type { ContractSelection } from '../storage/contract-storage.service';
import {
  type AccountType,
  type AutoregistrationAccount,
  backendSegment,
  type BackendType,
  type ContractAccount,
} from './contract-account';

export interface AccountLists {
  nx: LoadState<ContractAccount[]>;
  legacy: LoadState<ContractAccount[]>;
  /** New contracts that wait for their postcode. */
  autoregistration: LoadState<AutoregistrationAccount[]>;
}

/** What follows from the lists as they stand; nothing of it while they can still bring an account. */
interface Choice {
  account?: { id: string; contract: ContractAccount; type: AccountType };
  /** The customer is asked to confirm the new contracts. */
  validate?: boolean;
  /** Every list has come to its end, and there is nothing to show or to ask. */
  missing?: boolean;
}

/** Whether something was asked for, and all of it has come to its end. */
export const isSettled = (...lists: LoadState<unknown>[]): boolean =>
  lists.every(({ status }) => status !== 'PENDING') && lists.some(({ status }) => status !== 'INIT');

/** Whether a list has come to its end without a record. */
export const holdsNothing = ({ status, data }: LoadState<unknown[]>): boolean =>
  status === 'FAILED' || (status === 'SUCCESS' && data.length === 0);

/** The account looked at last if it is there, else the first beside it, else the first of all; the newer platform leads. */
export function chooseAccount(
  lists: AccountLists,
  backendType: BackendType,
  last: ContractSelection | undefined,
): Choice {
  const { nx, legacy, autoregistration } = lists;
  const stays =
    last && backendType.includes(last.contractType) && !holdsNothing(lists[backendSegment(last.contractType)]);
  const wanted = stays ? last.contractType : backendType;
  const counts = (type: AccountType, { status }: LoadState<unknown>) => status === 'SUCCESS' && wanted.includes(type);
  const accountOf = (type: AccountType, list: LoadState<ContractAccount[]>) => {
    const account = list.data.find(({ id }) => id === last?.contractId) ?? list.data[0];
    return account && counts(type, list) ? { id: account.id, contract: account, type } : undefined;
  };

  const nxAccount = accountOf('NX', nx);
  if (nxAccount) return { account: nxAccount };
  if (backendType.includes('NX') && nx.status === 'PENDING') return {};
  const account = accountOf('Legacy', legacy);
  const validate = counts('Legacy', legacy) && autoregistration.data.length > 0;
  return { account, validate, missing: !account && !validate && isSettled(nx, legacy, autoregistration) };
}
