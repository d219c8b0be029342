/*
 * Reads the person and the MFA state from the customer, not from the account's resources, whose
 * entries stay empty. Deleting the MFA state replaces it with a switched-off one, which the next
 * GET returns.
 */
import type { Area } from './area';

/** On each account one also finds what belongs to the customer. */
export interface NxProfileResources {
  customer: object;
  mfastatus: object;
}

export type LegacyProfileResources = object;

export const profile: Area<NxProfileResources, LegacyProfileResources> = {
  nx: {
    resources: () => ({ customer: {}, mfastatus: {} }),
    routes: {
      'GET customer': ({ customer }) => customer.person,
      'GET mfastatus': ({ customer }) => customer.mfa,
      'DELETE mfastatus': ({ customer }) => {
        customer.mfa = { hasMfaMethodRegistered: false, enabled: false };
      },
    },
  },
  legacy: { resources: () => ({}) },
};
