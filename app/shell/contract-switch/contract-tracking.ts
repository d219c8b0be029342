import type { AccountType } from '../../services/contract/contract-account';
import { TrackingCategory, TrackingId } from '../../services/general/tracking-vocabulary';

const part = (place: TrackingId) => ({
  category: TrackingCategory.INTERACTION,
  journey_id: TrackingId.CRS_CONTRACT_COMPONENT,
  tool_id: TrackingId.CRS_CONTRACT_COMPONENT,
  element_id: place,
  step_id: place,
});

/** Where a screen shows the account and offers to add one. */
export const accessOptions = part(TrackingId.CONTRACT_ACCESS_OPTIONS);

/** The list of accounts. */
export const accessSelector = part(TrackingId.CONTRACT_ACCESS_SELECTOR);

/** What the reports call the backends. */
export const conditionOf = (type: AccountType) =>
  type === 'NX' ? TrackingId.CONTRACT_ZRB : TrackingId.CONTRACT_Legacy;

export const addContractPath = '/tabs/menu/add-contract';
export const addContractText = (type: AccountType | undefined) =>
  type === 'NX' ? 'USER.ADD_CONTRACT_NX' : 'USER.ADD_CONTRACT';
