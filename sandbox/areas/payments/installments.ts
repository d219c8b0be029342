/*
 * Derives an instalment offer from an account's balance, serves payment schedules for it and turns
 * an accepted one into the account's active plan. Preview and agreement both go through
 * demandOffered, so they share the same checks and the same split into payments. The offer is
 * stored when the resources are built and read from the account afterwards; its dates do not move
 * with later requests. Dates are compared as text, which gives the right order only while they are
 * written as yyyy-MM-dd.
 */
import type { LegacyAccount } from '../../customers/customer';
import { day } from '../../day';
import { billedYears, roundToCents } from '../../figures';
import { demandBody, Refusal } from '../../refusal';
import { readingDay, type Supply } from '../../supply';
import type { Area } from '../area';
import { sendLetter } from '../inbox/postbox';
import { disallowChange } from './billing-plans';
import { demandComingDay, monthsLater } from './months';

interface Payment {
  dueDate: string;
  amount: number;
}

interface Offer {
  currency: string;
  openAmount: number;
  installmentOptions: { numberOfPayments: number; amountPerPayment: number }[];
  earliestStartDate: string;
  latestStartDate: string;
  originalItems: Payment[];
}

interface InstallmentPlan {
  status: 'ACTIVE' | 'NONE';
  currency: string;
  openAmount: number;
  installments: (Payment & { status: string })[];
}

export interface InstallmentResources {
  installmentPlanOfferAvailability: { isAvailable: boolean };
  installmentPlanOffer: Offer;
  /**
   * Holds nothing: its GET route works out the rows from the offer on each request.
   */
  installmentPlanOfferInstallments: object;
  installmentPlan: InstallmentPlan;
}

/** Euros; less is paid at once. */
const smallestDebt = 100;

/** The back-payment of the last invoice can be paid in three to twelve months. */
export const installments: Area<never, InstallmentResources>['legacy'] = {
  resources(supply) {
    const offer = offerOf(supply);
    return {
      installmentPlanOfferAvailability: { isAvailable: offer.openAmount >= smallestDebt },
      installmentPlanOffer: offer,
      installmentPlanOfferInstallments: {},
      installmentPlan: { status: 'NONE', currency: 'EUR', openAmount: 0, installments: [] },
    };
  },
  routes: {
    'GET installmentPlanOfferInstallments': ({ req, account }) => {
      const { numberOfPayments, startDate } = req.query;
      // Without either parameter the answer is an empty list, not a refusal.
      if (numberOfPayments === undefined && startDate === undefined) return [];
      // Query values are text and the offered counts are matched with ===, so the count is
      // converted first. A missing one becomes NaN and is refused.
      const payments = demandOffered(account, Number(numberOfPayments), startDate);
      return payments.map((payment) => ({ ...payment, currency: 'EUR' }));
    },
    'POST installmentPlan': ({ req, account }) => {
      const { numberOfPayments, startDate, crsId } = demandBody(req);
      if (crsId !== account.id) throw new Refusal(400, 'ERR_REQUEST');
      // demandOffered throws before anything is changed, so a refused request leaves neither a
      // plan nor a letter.
      agree(account, demandOffered(account, numberOfPayments, startDate));
      sendLetter(account, 'Ihr Ratenplan');
    },
  },
};

/** An account whose instalment plan began some months ago. The last instalment that was due is still unpaid. */
export function withRunningPlan(account: LegacyAccount): LegacyAccount {
  // The first payment, 40 days ago, counts as paid. The second falls a month later, 9 to 12 days
  // ago, and is outstanding; the other four are open. demandOffered is left out because it refuses
  // a start in the past.
  agree(account, paymentsOf(offerOf(account.supply).openAmount, 6, day(-40)));
  return account;
}

function agree(account: LegacyAccount, payments: Payment[]): void {
  // A payment due exactly 30 days ago is still outstanding, and one due today is open.
  const statusOf = ({ dueDate }: Payment) =>
    dueDate < day(-30) ? 'FULLY_PAID' : dueDate < day(0) ? 'OUTSTANDING' : 'OPEN';
  // What is still owed includes the outstanding payments as well as the coming ones.
  const unpaid = payments.filter((payment) => statusOf(payment) !== 'FULLY_PAID');
  // Closes the offer, so that a second agreement ends in ERR_NO_OFFER.
  account.resources.installmentPlanOfferAvailability = { isAvailable: false };
  account.resources.installmentPlan = {
    status: 'ACTIVE',
    currency: 'EUR',
    openAmount: roundToCents(unpaid.reduce((sum, { amount }) => sum + amount, 0)),
    installments: payments.map((payment) => ({ ...payment, status: statusOf(payment) })),
  };
  disallowChange(account, 'BP_INSTALLMENT_PLAN');
}

/**
 * Rounds down to whole cents: 100 over 3 gives 33.33. The inner rounding comes first because 0.29
 * * 100 is slightly below 29 in floating point and would lose a cent.
 */
const share = (total: number, count: number) => Math.floor(Math.round(total * 100) / count) / 100;

/** The first takes the cents that are left over. */
function paymentsOf(total: number, count: number, startDate: string): Payment[] {
  // As each share is rounded down, the first payment is never the smaller one: 100 over 3 becomes
  // 33.34, 33.33 and 33.33.
  const amount = share(total, count);
  return Array.from({ length: count }, (_, month) => ({
    dueDate: monthsLater(startDate, month),
    amount: month === 0 ? roundToCents(total - (count - 1) * amount) : amount,
  }));
}

function offerOf(supply: Supply): Offer {
  // No billed year and a credit balance both count as a debt of 0.
  const openAmount = Math.max(billedYears(supply)[0]?.balance ?? 0, 0);
  const counts = openAmount < smallestDebt ? [] : [3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
  return {
    currency: 'EUR',
    openAmount,
    installmentOptions: counts.map((count) => ({
      numberOfPayments: count,
      amountPerPayment: share(openAmount, count),
    })),
    earliestStartDate: day(20),
    latestStartDate: day(50),
    originalItems: openAmount ? [{ amount: openAmount, dueDate: readingDay(supply, 0, 21) }] : [],
  };
}

function demandOffered({ resources }: LegacyAccount, count: unknown, start: unknown): Payment[] {
  const offer = resources.installmentPlanOffer;
  if (!offer || !resources.installmentPlanOfferAvailability?.isAvailable) throw new Refusal(409, 'ERR_NO_OFFER');
  const option = offer.installmentOptions.find(({ numberOfPayments }) => numberOfPayments === count);
  if (!option) throw new Refusal(400, 'ERR_NUMBER_OF_PAYMENTS');
  const startDate = demandComingDay(start);
  // Both ends of the range are allowed.
  if (startDate < offer.earliestStartDate || startDate > offer.latestStartDate) throw new Refusal(400, 'ERR_DATE');
  return paymentsOf(offer.openAmount, option.numberOfPayments, startDate);
}
