import { computed, inject, type Signal } from '@angular/core';
import { Router } from '@angular/router';
import { type TrackingCategory, TrackingId } from '../../services/general/tracking-vocabulary';
import type { PageAccount } from '../../shell/page/page-account';

const overview = '/tabs/menu/nuvra-plus';

/** The way into the bundle programme, in its order. */
export const joiningPaths = {
  overview,
  selectContract: `${overview}/nuvra-plus-select-contract`,
  conditions: `${overview}/nuvra-plus-conditions`,
  share: `${overview}/nuvra-plus-share`,
} as const;

/** What one step hands to the next. */
export interface JoiningState {
  selectedContractEncryptedId?: string;
}

/** The contract that the calling step was opened with. A step that waits in its tab loses it with a switch of account. */
export function handedContract(account: PageAccount): Signal<string | undefined> {
  const state: JoiningState | undefined = inject(Router).currentNavigation()?.extras.state;
  const openedFor = account.id();
  return computed(() => (account.id() === openedFor ? state?.selectedContractEncryptedId : undefined));
}

/** The parameters of a step's report. */
export const joiningReport = (category: TrackingCategory, step_id: TrackingId) => ({
  category,
  journey_id: TrackingId.MY_NUVRA_PLUS,
  tool_id: TrackingId.MY_NUVRA_PLUS,
  element_id: TrackingId.MY_NUVRA_PLUS,
  step_id,
});
