import { Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import type { ColumnEntry } from '../contract/contract-format.service';
import type { LoadState } from '../general/cached-load';
import { injectTexts } from '../general/texts';
import type { BillingAddress } from './address.service';
import type { CustomerUser } from './customer.service';

type Source<T> = Omit<LoadState<T | undefined>, 'type'>;

/** Makes the profile card of the dashboard, which waits for all of its sources and fails with any of them. */
@Injectable({ providedIn: 'root' })
export class ProfileFormatService {
  private readonly text = injectTexts();

  createProfileColumnsNX(address: Source<BillingAddress>, user: Source<CustomerUser>): LoadState<ColumnEntry[]> {
    return this.card('NX', address, user);
  }

  createProfileColumnsLegacy(
    address: Source<BillingAddress>,
    user: Source<CustomerUser>,
    communicationData: Source<unknown>,
  ): LoadState<ColumnEntry[]> {
    return this.card('Legacy', address, user, communicationData);
  }

  private card(
    type: AccountType,
    address: Source<BillingAddress>,
    user: Source<CustomerUser>,
    ...others: Source<unknown>[]
  ): LoadState<ColumnEntry[]> {
    const sources = [address, user, ...others];
    if (sources.some(({ status }) => status === 'FAILED')) return { status: 'FAILED', type, data: [] };
    if (sources.some(({ status }) => status !== 'SUCCESS')) return { status: 'PENDING', type, data: [] };
    const data = [
      { label: this.text('DASHBOARD.PROFILE.ADDRESS'), value: addressLines(address.data) || '–' },
      { label: this.text('DASHBOARD.PROFILE.LOGIN'), value: user.data?.email ?? '–' },
    ];
    return { status: 'SUCCESS', type, data };
  }
}

function addressLines({ street, houseNo, postCode, city }: BillingAddress = {}): string {
  const line = (...words: (string | undefined)[]) => words.filter(Boolean).join(' ');
  return [line(street, houseNo), line(postCode, city)].filter(Boolean).join(',\n');
}
