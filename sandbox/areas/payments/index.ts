/*
 * Merges the payment sub-areas into one area with an nx and a legacy side. Instalments have only a
 * legacy side, so nx gets billing plans and bank accounts alone.
 */
import type { Area } from '../area';
import { bankAccounts, type LegacyBankResources, type NxBankResources } from './bank-accounts';
import { billingPlans, type LegacyPlanResources, type NxPlanResources } from './billing-plans';
import { type InstallmentResources, installments } from './installments';

export type NxPaymentResources = NxPlanResources & NxBankResources;
export type LegacyPaymentResources = LegacyPlanResources & LegacyBankResources & InstallmentResources;

export const payments: Area<NxPaymentResources, LegacyPaymentResources> = {
  nx: {
    resources: (supply) => ({ ...billingPlans.nx.resources(supply), ...bankAccounts.nx.resources(supply) }),
    routes: { ...billingPlans.nx.routes, ...bankAccounts.nx.routes },
  },
  legacy: {
    // On a shared key the later spread wins without an error, so resource and route names must
    // stay distinct across the sub-areas.
    resources: (supply) => ({
      ...billingPlans.legacy.resources(supply),
      ...bankAccounts.legacy.resources(supply),
      ...installments.resources(supply),
    }),
    routes: { ...billingPlans.legacy.routes, ...bankAccounts.legacy.routes, ...installments.routes },
  },
};
