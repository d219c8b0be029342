import type { LoadState } from '../../services/general/cached-load';

interface Facts {
  /** Of the list of contracts. */
  status: LoadState<unknown>['status'];
  supplyStart?: string;
  deliveryStatus?: string;
  /** Absent while it is being read. */
  newCustomerDate?: string;
}

/** The law limits gifts with a new contract, so the offers are for those who were supplied before a certain day. */
export function checkIfUserIsExistingCustomer(facts: Facts): 'undecided' | 'failed' | 'new' | 'existing' {
  const { status, supplyStart, deliveryStatus, newCustomerDate } = facts;
  if (status === 'INIT' || status === 'PENDING') return 'undecided';
  const start = Date.parse(supplyStart ?? '');
  if (Number.isNaN(start)) return 'failed';
  if (deliveryStatus === 'SWITCH_TO_NUVRA') return 'new';
  if (newCustomerDate === undefined) return 'undecided';
  return start < Date.parse(newCustomerDate) ? 'existing' : 'new';
}
