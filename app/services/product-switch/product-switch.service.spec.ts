/*
 * Checks which campaigns are offered for a product switch, and which accounts may switch at all.
 * The first group simulates the campaign file, the campaign service, the contracts and the
 * bundles, selects accounts, and watches the offers and the deciding flag through shared
 * variables. Feature flags and environment are set before the service is started. A table at the
 * end tries the eligibility rule by itself, without the services.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { NxContract } from '../contract/contract';
import type { AccountType, ContractAccount } from '../contract/contract-account';
import { ContractAccountService } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import { FeatureProvider } from '../feature/feature.provider';
import { ResetService } from '../general/reset.service';
import { checkIfProductSwitchShouldBeShownForContract } from './product-switch';
import { ProductSwitchService } from './product-switch.service';

describe('the offers to switch', () => {
  let phone: TestPhone;
  let shown: unknown[];
  let deciding: boolean;
  const links = [
    { rel: 'contracts', href: 'https://nx/contracts' },
    { rel: 'contractBundles', href: 'https://nx/bundles' },
  ];
  // Ranks decide the order, the highest first: a with 3, then b and c with 2 each, which keep
  // their order from this file.
  const file = [
    { campaignId: 'b', rank: 2 },
    { campaignId: 'c', rank: 2 },
    { campaignId: 7, rank: 0 },
    { campaignId: 'a', rank: 3 },
  ];
  // Names c before b and gives a the rank 1, so the expected order a, b, c shows that order and
  // rank are taken from the file, not from here.
  const proposed = [{ campaignId: 'c' }, { campaignId: '7' }, { campaignId: 'b' }, { campaignId: 'a', rank: 1 }];

  // The contracts are loaded with the full links whatever the account's own are, so a case can
  // take the bundles link from the account and still get its contracts.
  function select(id: string, type: AccountType = 'NX', own = links): void {
    TestBed.inject(ContractAccountService).selectedContractAccount.next({ id, contract: { id, links: own }, type });
    TestBed.inject(ContractService).getContracts(true, links, 'NX');
  }

  // Subscribing comes before an account is selected, so the variables follow the service from its
  // first state on. The status is put in front of the campaign ids.
  function start(): void {
    TestBed.inject(ProductSwitchService).deciding.subscribe((next) => (deciding = next));
    TestBed.inject(ProductSwitchService).productSwitchObservable.subscribe(
      ({ status, data }) => (shown = [status, ...data.map(({ campaignId }) => campaignId)]),
    );
  }

  beforeEach(() => {
    phone = startPhone();
    // Each campaign is a JSON text inside the file, which is itself delivered as JSON text, so
    // reading it takes two rounds of parsing.
    const value = file.map((campaign) => JSON.stringify(campaign));
    // The contract is 0400 while the bundle and the selected account say 400: they have to be
    // matched despite the leading zero.
    phone.answers = {
      'nba-campaigns.json': () => JSON.stringify({ properties: { elements: { campaigns: { value } } } }),
      '/api/campaign': { processes: [{ name: 'Products', campaigns: proposed }] },
      'nx/contracts': { items: [{ id: '0400' }] },
      'nx/bundles': { contractBundles: [{ contractId: '400' }] },
    };
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
  });

  test('are those that file and campaign service both name, by rank, and go with the account', async () => {
    start();
    select('400');
    await expect.poll(() => shown).toEqual(['SUCCESS', 'a', 'b', 'c']);
    // The offers must be gone at once, without polling, so that the next account never shows those
    // of the one before.
    TestBed.inject(ResetService).contractSwitch();
    expect(shown).toEqual(['INIT']);
    select('900', 'Legacy');
    // The second contracts request marks the point where the other account has been dealt with;
    // only then does it mean something that no offers came and the campaign service was not asked
    // again.
    await expect.poll(() => phone.requestsTo('nx/contracts')).toHaveLength(2);
    expect([shown, deciding]).toEqual([['INIT'], false]);
    expect(phone.requestsTo('/api/campaign')).toHaveLength(1);
    TestBed.inject(ResetService).contractSwitch();
    select('400');
    await expect.poll(() => shown).toEqual(['SUCCESS', 'a', 'b', 'c']);
    expect(phone.requestsTo('nba-campaigns.json')[0]?.headers).not.toHaveProperty('Authorization');
  });

  test('wait for the bundles where those rule a switch out', async () => {
    phone.remoteConfig = { featureFlags: '{"allowProductSwitchWithNuvraPlus":false}' };
    // The flag has to be in place before the service starts to decide.
    await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
    start();
    select('400');
    // A status without ids: the decision is made and offers nothing, which differs from the INIT
    // of an open one.
    await expect.poll(() => shown).toEqual(['SUCCESS']);
  });

  test('wait for no bundles of an account that has none to load', async () => {
    phone.remoteConfig = { featureFlags: '{"allowProductSwitchWithNuvraPlus":false}' };
    await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
    start();
    // Leaves only the contracts link, so no bundles can arrive for this account and waiting for
    // them would never end.
    select('400', 'NX', links.slice(0, 1));
    // Waiting for the request first keeps the next check from passing on a value from before the
    // campaigns were asked for.
    await expect.poll(() => phone.requestsTo('/api/campaign')).toHaveLength(1);
    await expect.poll(() => deciding).toBe(false);
  });

  test('come from a guarded file in the test environment', () => {
    const provider = TestBed.inject(EnvironmentProvider);
    // Set before start, because the file is requested right then and the header is taken from this
    // environment.
    provider.environment = { ...provider.environment, env: 'UAT', sProductSwitchCredential: 'abc' };
    start();
    expect(phone.requests).toMatchObject([{ headers: { Authorization: 'Basic abc' } }]);
  });
});

// Each row that expects false sets a single property, so a failure points to one rule. A supply
// end rules the switch out even when it lies far in the future.
test.each<[Partial<ContractAccount>, Partial<NxContract>, boolean]>([
  [{ deliveryStatus: 'IN_DELIVERY', billingAddressCustomerName: { companyName: '' } }, { heating: false }, true],
  [{ deliveryStatus: 'CANCELLED' }, {}, false],
  [{ deliveryStatus: 'SWITCH_TO_NUVRA' }, {}, false],
  [{ deliveryStatus: 'BEFORE_DELIVERY' }, {}, false],
  [{ customerSegment: 'BT' }, {}, false],
  [{ billingAddressCustomerName: { companyName: 'Bäckerei' } }, {}, false],
  [{}, { supplyEnd: '2099-01-01' }, false],
  [{}, { heating: true }, false],
])('an account %j with a contract %j may switch: %s', (account, contract, eligible) => {
  // The row is spread last and so wins over the defaults; the id stays 1 to match the account.
  const items = [{ id: '1', division: 'POWER', ...contract }];
  expect(
    checkIfProductSwitchShouldBeShownForContract({ id: '1', links: [], ...account }, { items }, undefined, false),
  ).toBe(eligible);
});
