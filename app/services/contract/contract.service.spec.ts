import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { ResetService } from '../general/reset.service';
import type { LegacyContract, NxContract } from './contract';
import { ContractService } from './contract.service';

describe('the contracts of an account', () => {
  let phone: TestPhone;
  let service: ContractService;

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(ContractService);
  });

  test('name their energy, are asked for once, and are forgotten with the account', async () => {
    const states: string[] = [];
    service.nx.subscribe(({ status, data }) =>
      states.push([status, ...data.items.map(({ energyType }) => energyType)].join(' ')),
    );
    phone.answers = {
      'nx/contracts': {
        items: [
          { division: 'POWER', heating: true },
          { division: 'POWER', heating: false },
        ],
      },
    };
    const links = [{ rel: 'contracts', href: 'https://nx/contracts' }];
    service.getContracts(false, [], 'NX');
    expect(states).toEqual(['PENDING']);
    service.getContracts(false, links, 'NX');
    await expect.poll(() => states.slice(1)).toEqual(['PENDING', 'SUCCESS HEATING POWER']);
    service.getContracts(false, links, 'NX');
    expect(states.slice(3)).toEqual(['SUCCESS HEATING POWER']);
    expect(phone.requests).toHaveLength(1);
    TestBed.inject(ResetService).contractSwitch();
    expect(states.at(-1)).toBe('INIT');
  });

  test('read the same from both backends', () => {
    const contract = { id: '00471', division: 'GAS', houseNo: '7', zipCode: '28195', priceDetails: { mwst: '19 %' } };
    const nx: NxContract = { ...contract, newContractId: '9' };
    const legacy: LegacyContract[] = [
      { ...contract, houseNoExtension: 'a', minTermDate: '2026-01-01' },
      { ...contract, priceDetails: undefined },
    ];
    expect(service.convertToBaseContract({ itemName: '', items: [nx], links: [] }, 'NX')).toMatchObject([
      {
        id: 471,
        newContractId: '9',
        deliveryPoint: { houseNumber: '7', postalCode: '28195' },
        priceDetails: { mwst: '19 %' },
      },
    ]);
    expect(service.convertToBaseContract(legacy, 'Legacy')).toMatchObject([
      { minTermDate: '2026-01-01', deliveryPoint: { houseNumber: '7 a' } },
      { priceDetails: {}, futurePriceDetails: {}, deliveryPoint: { houseNumber: '7' } },
    ]);
    expect(() => service.convertToBaseContract([], 'UNIFIED')).toThrow(
      'Couldnt match the type UNIFIED within function convertToBaseContract',
    );
  });
});
