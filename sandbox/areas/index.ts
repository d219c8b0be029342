/*
 * Joins the seven areas into what one account needs: a single object of resources and a single
 * table of routes for each of the two backends. The resources are built anew from a supply on each
 * call, while the route tables are built once, when the module loads.
 */
import type { LegacyAccount, NxAccount } from '../customers/customer';
import type { Supply } from '../supply';
import type { Routes } from './area';
import { consumption, type ConsumptionResources } from './consumption';
import { contracts, type LegacyContractResources, type NxContractResources } from './contracts';
import { inbox, type LegacyInboxResources, type NxInboxResources } from './inbox';
import { loyalty, type LoyaltyResources } from './loyalty';
import { type LegacyMeterResources, meter, type NxMeterResources } from './meter';
import { type LegacyPaymentResources, type NxPaymentResources, payments } from './payments';
import { type LegacyProfileResources, type NxProfileResources, profile } from './profile';

/**
 * An area listed here must also be added to both types below, because the cast in joined hides a
 * missing one from the compiler.
 */
const areas = [consumption, contracts, inbox, loyalty, meter, payments, profile];

export type NxResources = ConsumptionResources &
  NxContractResources &
  NxInboxResources &
  LoyaltyResources &
  NxMeterResources &
  NxPaymentResources &
  NxProfileResources;

export type LegacyResources = ConsumptionResources &
  LegacyContractResources &
  LegacyInboxResources &
  LoyaltyResources &
  LegacyMeterResources &
  LegacyPaymentResources &
  LegacyProfileResources;

/**
 * The merge is shallow and a later area wins if two share a key. Object.assign skips undefined, so
 * an area may have no routes.
 */
const joined = <Whole>(parts: (object | undefined)[]) => Object.assign({}, ...parts) as Whole;

export const nxResources = (supply: Supply): NxResources => joined(areas.map(({ nx }) => nx.resources(supply)));

export const legacyResources = (supply: Supply): LegacyResources =>
  joined(areas.map(({ legacy }) => legacy.resources(supply)));

export const nxRoutes = joined<Routes<NxAccount>>(areas.map(({ nx }) => nx.routes));
export const legacyRoutes = joined<Routes<LegacyAccount>>(areas.map(({ legacy }) => legacy.routes));
