import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { startPhone } from '../../test/phone';
import { ContractAccountService } from '../contract/contract-account.service';
import { DealService } from './deal.service';

test.each([
  [{ customerType: 'PRIVATE' }, ['for all', 'for private customers']],
  [{ customerType: 'BUSINESS' }, ['for all']],
])('shows %j the deals meant for them', async (account, titles) => {
  const deals = [
    { title: 'for all' },
    { title: 'for nobody', hideTeaser: true },
    { title: 'for private customers', hideForBusiness: true },
  ];
  startPhone({ remoteConfig: { deals: JSON.stringify({ Legacy: deals, NX: [{ title: 'elsewhere' }] }) } });
  const shown = vi.fn();
  TestBed.inject(DealService).dealsObs.subscribe(({ data }) => shown(data.map(({ title }) => title)));
  const contract = { id: 'L1', links: [], ...account };
  TestBed.inject(ContractAccountService).selectedContractAccount.next({ id: 'L1', contract, type: 'Legacy' });
  await expect.poll(() => shown).toHaveBeenLastCalledWith(titles);
});
