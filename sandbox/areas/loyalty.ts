import type { Area } from './area';

export interface LoyaltyResources {
  contractBundles: { contractBundles: never[] };
}

export const loyalty: Area<LoyaltyResources, LoyaltyResources> = {
  nx: { resources: () => ({ contractBundles: { contractBundles: [] } }) },
  legacy: { resources: () => ({ contractBundles: { contractBundles: [] } }) },
};
