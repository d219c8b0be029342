import { computed, effect, inject, type Signal, signal, untracked } from '@angular/core';
import { filter, map } from 'rxjs';
import type { AccountType, ContractAccount } from '../../services/contract/contract-account';
import { ContractAccountService, type SelectedContractAccount } from '../../services/contract/contract-account.service';
import { lookAtClock } from '../../services/general/dates';
import type { ResourceLink } from '../../services/general/resource-links';
import { TrackingService } from '../../services/general/tracking.service';
import { pageEvent } from './page-event';

/** The account that a page loads its data for. */
export interface ShownAccount {
  id: string;
  type: AccountType;
  /** The account as its backend lists it. */
  record: ContractAccount;
  links: ResourceLink[];
}

interface Options {
  /** Only accounts of this backend count; without it, all. */
  type?: AccountType;
  /** Reported each time the page has been shown. */
  pageName?: string;
  /** Runs for each selection, the present one too, and on `reload`. */
  load?: (account: ShownAccount) => unknown;
}

export interface PageAccount {
  readonly id: Signal<string>;
  readonly type: Signal<AccountType | undefined>;
  readonly record: Signal<ContractAccount | undefined>;
  readonly links: Signal<ResourceLink[]>;
  /** The text key of what the header calls it. */
  readonly label: Signal<string>;
  /**
   * Loads again, in the usual way or in the given one, unless the customer has gone on to another backend's account or
   * signed out. It is for the account selected now, also when the caller has been closed and a switch came after that.
   */
  reload(load?: Options['load']): void;
}

/**
 * The selected account, for the calling page, sheet or tile. It stays while a logout or a switch to the other backend
 * leads away, so that the leaving page does not go blank.
 */
export function pageAccount({ type: wanted, pageName, load }: Options = {}): PageAccount {
  const { selectedContractAccount } = inject(ContractAccountService);
  const trackingService = inject(TrackingService);
  const own = ({ id, type, contract: record }: SelectedContractAccount): ShownAccount | undefined =>
    record && type && type === (wanted ?? type) ? { id, type, record, links: record.links } : undefined;

  const shown = signal(own(selectedContractAccount.value));
  // Not now, since the caller's fields and inputs are not all there yet. But before it is first drawn: else a page
  // would be built from what is cached, only to be torn down for its spinner.
  effect((onCleanup) => {
    const following = untracked(() =>
      selectedContractAccount.pipe(map(own), filter(Boolean)).subscribe((account) => {
        shown.set(account);
        load?.(account);
      }),
    );
    onCleanup(() => following.unsubscribe());
  });

  // elements of the design system could not measure themselves while the page was hidden
  pageEvent('ionViewWillEnter').subscribe(() => {
    lookAtClock();
    window.dispatchEvent(new Event('resize'));
  });
  if (pageName) pageEvent('ionViewDidEnter').subscribe(() => void trackingService.trackPage(pageName));

  return {
    id: computed(() => shown()?.id ?? ''),
    type: computed(() => shown()?.type),
    record: computed(() => shown()?.record),
    links: computed(() => shown()?.links ?? []),
    label: computed(() => accountLabel(shown()?.type ?? wanted)),
    reload(again = load) {
      const account = own(selectedContractAccount.value);
      if (account) again?.(account);
    },
  };
}

/** An account's number as it is shown, in groups of three digits. */
export const inGroups = (id: string): string => id.replace(/\B(?=(\d{3})+(?!\d))/g, ' ');

/** The text key of what a backend calls an account. */
export const accountLabel = (type: AccountType | undefined): string => (type === 'NX' ? 'USER.TITLE_NX' : 'USER.TITLE');
