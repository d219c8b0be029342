/*
 * Supplies the bundle data of the loyalty area, in the same shape for both backends. An account
 * starts without bundles; inBundle builds the filled counterpart for one contract.
 */
import type { Area } from './area';

interface BonusOption {
  type: 'BUENDEL_BONUS' | 'KOSTEN_BREMSE' | 'OEKO_KOSTENLOS';
  bonusInPercent?: number;
  bonusAmount?: { value: number; currency: 'EUR' };
}

export interface LoyaltyResources {
  contractBundles: { contractBundles: { contractId: string; crsId: string; bonusOptions: BonusOption[] }[] };
}

export const loyalty: Area<LoyaltyResources, LoyaltyResources> = {
  nx: { resources: () => ({ contractBundles: { contractBundles: [] } }) },
  legacy: { resources: () => ({ contractBundles: { contractBundles: [] } }) },
};

/** For an account whose contract is combined with somebody else's. Only electricity earns more than the credit. */
export function inBundle(id: string, division: 'POWER' | 'GAS'): LoyaltyResources {
  // Gas ends up with this one option, electricity with three, of which the last carries neither a
  // percentage nor an amount.
  const bonusOptions: BonusOption[] = [{ type: 'BUENDEL_BONUS', bonusAmount: { value: 5, currency: 'EUR' } }];
  if (division === 'POWER')
    bonusOptions.push({ type: 'KOSTEN_BREMSE', bonusInPercent: 10 }, { type: 'OEKO_KOSTENLOS' });
  return { contractBundles: { contractBundles: [{ contractId: id, crsId: id, bonusOptions }] } };
}
