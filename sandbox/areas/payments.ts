/*
 * Contributes no resources for either backend; the `never` types keep the two keys from holding a
 * value.
 */
import type { Area } from './area';

export interface NxPaymentResources {
  billingplansV2?: never;
}
export interface LegacyPaymentResources {
  billingplans_v2?: never;
}

export const payments: Area<NxPaymentResources, LegacyPaymentResources> = {
  nx: { resources: () => ({}) },
  legacy: { resources: () => ({}) },
};
