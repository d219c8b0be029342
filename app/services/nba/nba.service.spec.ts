import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { ContractAccountService } from '../contract/contract-account.service';
import { LoggingService } from '../general/logging.service';
import { type NbaResponse, popUpCampaign, productCampaigns, teaserCampaigns } from './nba';
import { NbaService } from './nba.service';

describe('the campaign client', () => {
  let phone: TestPhone;
  let service: NbaService;
  let statuses: string[];
  const logged = vi.fn();

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockImplementation(logged.mockClear());
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    const contract = { id: '400', links: [], loggedWkcid: 'a&b' };
    TestBed.inject(ContractAccountService).selectedContractAccount.next({ id: '400', contract, type: 'NX' });
    service = TestBed.inject(NbaService);
    statuses = [];
    service.nbaObs.subscribe(({ status }) => statuses.push(status));
  });

  test('asks about the selected account, and keeps the last good answer', async () => {
    phone.answers = { '/campaign': { processes: [] } };
    service.getNBA(true);
    await expect.poll(() => statuses.at(-1)).toBe('SUCCESS');
    expect(phone.requests[0]?.url).toMatch(/\/campaign\?wkcId=a%26b&contractNumber=400&promote=no$/);
    phone.answers = { '/campaign': () => '<html>' };
    service.getNBA(true);
    await expect.poll(() => statuses.at(-1)).toBe('FAILED');
    service.getNBA(false);
    expect(statuses.at(-1)).toBe('SUCCESS');
    expect(phone.requests).toHaveLength(2);
  });

  test('asks again only after an answer that the service has taken', async () => {
    const replies = [{ status: '200' }, undefined, { status: 200 }];
    phone.answers = { '/campaign': ({ method }) => (method === 'PUT' ? replies.shift() : {}) };
    service.putNBA('OKO', service.NBA_NO);
    service.putNBA('OKO', service.NBA_NO);
    service.putNBA('Consent', service.NBA_YES);
    await expect.poll(() => statuses).toEqual(['INIT', 'PENDING', 'SUCCESS']);
    expect(phone.requests.map(({ method }) => method)).toEqual(['PUT', 'PUT', 'PUT', 'GET']);
    expect(phone.requests[2]?.data).toEqual({
      campaign: 'Consent',
      contractNumber: '400',
      wkcId: 'a&b',
      location: 'Dashboard',
      process: 'Pop Up',
      value: 'Yes - App',
    });
    expect(logged).toHaveBeenCalledExactlyOnceWith(expect.any(String), 'Failed to update NBAs!', expect.any(Error));
  });
});

const campaigns = [
  { campaignId: 1, name: 'OKO' },
  { campaignId: 2, name: 'Consent' },
];
const locations = [
  { name: 'Vertrag', campaigns: campaigns.slice(1) },
  { name: 'Dashboard', campaigns },
];
const named = (...names: string[]) => ({ processes: names.map((name) => ({ name, campaigns, locations })) });

test.each<[string, unknown, unknown[]]>([
  ['all three kinds', named('products', 'Teaser', 'Pop Up'), [2, 3, 'OKO']],
  ['only the products in other letters', named('PRODUCTS', 'teaser', 'pop up'), [2, 0, undefined]],
  ['nothing without processes', {}, [undefined, 0, undefined]],
  [
    'nothing in lists that are none',
    { processes: [null, { name: 'Teaser', locations: 1 }] },
    [undefined, 0, undefined],
  ],
])('an answer yields %s', (_, value, found) => {
  const answer = value as NbaResponse;
  expect([productCampaigns(answer)?.length, teaserCampaigns(answer).length, popUpCampaign(answer)]).toEqual(found);
});
