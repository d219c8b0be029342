import { getDaysInMonth } from 'date-fns';
import { laterFirst, toDate } from '../general/dates';
import type { ResourceLink } from '../general/resource-links';

/** One monthly payment of a billing plan. */
export interface Deduction {
  dueDate: string;
  amount: number;
  /** "FULLY_PAID", "OUTSTANDING", "PARTLY_PAID", "DUE" or "OPEN"; each is a text key too. */
  status: string;
  billingPlanId?: string;
  /** Only in the merged list of two plans. */
  productName?: string;
  /** Only in the merged list of two plans. */
  planNumber?: number;
}

export interface BillingPlanContractInfo {
  contractId: string;
  productName: string;
  /** The contract's monthly amount. */
  deductionAmount: number;
  currency: string;
  division: string;
}

/** What is paid in advance for a contract, and when. */
export interface BillingPlan {
  /** The current monthly amount; may have cents. */
  nextAmount: number;
  /** A code, and the key of its sign. */
  currency: string;
  /** The due date of one of the deductions. */
  nextDeduction?: string;
  /** The latest first. */
  deductions?: Deduction[];
  /** A list on the older backend: read it with `contractInfoOf`. */
  contractInfos?: BillingPlanContractInfo | BillingPlanContractInfo[];
  /** Older backend: where the changes go. */
  links?: ResourceLink[];
  /** Newer platform: the day on which deductions fall due. */
  alternativeDayOfMonth?: number;
}

/** Newer platform: the monthly amounts that it accepts; may have cents. */
export interface BillingPlanLimits {
  minValue: number;
  maxValue: number;
}

/** Older backend: what may be changed, and why not. */
export interface BillingPlanPermissions {
  allowChange: boolean;
  allowDateChange: boolean;
  allowForecast: boolean;
  amountMin: number;
  amountMax: number;
  /** No higher amount is recommended. */
  maxValue?: number;
  /** The days from which a change can apply, one for each deduction that is left. */
  amountChangeDates?: string[];
  infoCodeOfDisallowance?: string;
}

export interface AmountChangeRequest {
  /** Whole euros, as a number or as the digits that were typed. */
  newAmount: number | string;
  validFrom: string;
  /** Older backend: the account. */
  crsId?: string;
}

export interface DueDayChangeRequest {
  /** Two digits for the newer platform, a number for the older backend. */
  dayOfMonth: string | number;
  /** Older backend: the account. */
  crsId?: string;
  validFrom: string;
}

/**
 * Whether the plan is by now as a change has asked for. Its amount may still be that of the running month, and some of
 * the coming deductions may have been as wanted anyway: `before` is the plan from when the change was sent.
 */
export function isChanged(
  plan: BillingPlan,
  request: AmountChangeRequest | DueDayChangeRequest,
  before: BillingPlan = plan,
): boolean {
  if ('dayOfMonth' in request && plan.alternativeDayOfMonth)
    return Number(plan.alternativeDayOfMonth) === Number(request.dayOfMonth);
  if ('newAmount' in request && plan.nextAmount === Number(request.newAmount)) return true;
  const isAsWanted = ({ dueDate, amount }: Deduction) => {
    if ('newAmount' in request) return amount === Number(request.newAmount);
    const due = toDate(dueDate);
    return due.getDate() === Math.min(Number(request.dayOfMonth), getDaysInMonth(due));
  };
  const coming = ({ deductions = [] }: BillingPlan) =>
    deductions.filter(({ dueDate }) => toDate(dueDate) >= toDate(request.validFrom));
  const changed = coming(plan).filter(isAsWanted).length;
  return changed > coming(before).filter(isAsWanted).length || (changed > 0 && changed === coming(plan).length);
}

export const contractInfoOf = (plan: BillingPlan | undefined): BillingPlanContractInfo | undefined =>
  [plan?.contractInfos].flat()[0];

/** Deductions of one day stay in their order. */
export const sortDeductionsByDateDesc = (deductions: Deduction[]): Deduction[] =>
  deductions.toSorted((one, other) => laterFirst(one.dueDate, other.dueDate));

/** The deductions of the first two plans, each with its product. On one day the second plan's comes first. */
export function mergeDeductions(plans: BillingPlan[]): Deduction[] {
  const named = (planNumber: number): Deduction[] => {
    const plan = plans[planNumber];
    const productName = contractInfoOf(plan)?.productName;
    return (plan?.deductions ?? []).map((deduction) => ({ ...deduction, productName, planNumber }));
  };
  return sortDeductionsByDateDesc([...named(1), ...named(0)]);
}

/** All deductions of an account, the latest first. */
export const getDeductions = (plans: BillingPlan[]): Deduction[] =>
  plans.length > 1 ? mergeDeductions(plans) : (plans[0]?.deductions ?? []);
