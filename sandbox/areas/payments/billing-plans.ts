/*
 * Works out a supply's billing plan and lets the customer change its amount or its due day. planOf
 * lays out the deductions, from which the limits, permissions and forecast are derived; both
 * backends share these and the two change functions, but wrap and check requests differently. The
 * changes are made in place on the plan stored in the account. Values from the request are checked
 * before the plan is touched, so a refusal leaves it as it was. Dates are ISO strings throughout
 * and are compared as text.
 */
import type { LegacyAccount } from '../../customers/customer';
import { day } from '../../day';
import { expectedConsumption, prepayment, yearlyCost } from '../../figures';
import { demandBody, Refusal } from '../../refusal';
import { type Division, readingDay, type Supply } from '../../supply';
import type { Area, Asked } from '../area';
import { sendLetter } from '../inbox/postbox';
import { demandComingDay, monthsLater, onDayOfMonth } from './months';

interface Deduction {
  dueDate: string;
  amount: number;
  status: 'FULLY_PAID' | 'OUTSTANDING' | 'PARTLY_PAID' | 'DUE' | 'OPEN';
  billingPlanId: string;
}

interface ContractInfo {
  contractId: string;
  productName: string;
  deductionAmount: number;
  currency: string;
  division: Division;
}

/**
 * The newer backend holds a single contract info, the older a list. The default covers both, so
 * the helpers below accept either plan.
 */
interface Plan<Infos = ContractInfo | ContractInfo[]> {
  nextAmount: number;
  currency: string;
  nextDeduction?: string;
  deductions: Deduction[];
  contractInfos: Infos;
}

interface Permissions {
  allowChange: boolean;
  allowDateChange: boolean;
  allowForecast: boolean;
  amountMin: number;
  amountMax: number;
  maxValue: number;
  /**
   * The due dates far enough ahead to be changed still, as changeDates finds them.
   */
  amountChangeDates: string[];
  infoCodeOfDisallowance?: string;
  /** The amount can be changed three times in a billing year. */
  amountChangesLeft: number;
}

export interface NxPlanResources {
  billingplansV2: (Plan<ContractInfo> & { alternativeDayOfMonth: number })[];
  billingplanlimitcheck: { minValue: number; maxValue: number };
  billingplanRecommendations: { recommendedValue: number };
}

export interface LegacyPlanResources {
  billingplans_v2: Plan<ContractInfo[]>[];
  billingplanPermissions_v2: Permissions;
  forecast_v2: {
    billingplan: { deduction: { suggested: number; unit: string }; expectedAnnualAmount: { value: number } };
  };
}

const usualDueDay = 15;

export const billingPlans: Area<NxPlanResources, LegacyPlanResources> = {
  nx: {
    resources(supply) {
      const plan = planOf(supply);
      return {
        billingplansV2: [{ ...plan, alternativeDayOfMonth: usualDueDay }],
        billingplanlimitcheck: limitsOf(plan),
        billingplanRecommendations: { recommendedValue: Math.ceil(expectedCost(supply) / 12) },
      };
    },
    routes: {
      'PUT billingplansV2': ({ req, account }) => {
        const { resources } = account;
        const { newAmount, dayOfMonth, validFrom } = demandBody(req);
        const plan = resources.billingplansV2?.[0];
        if (!plan) throw new Refusal(404, 'ERR_BILLING_PLAN_NOT_FOUND');
        // One route serves two changes: without dayOfMonth the request is about the amount, and
        // with it newAmount is ignored.
        if (dayOfMonth === undefined) {
          const { minValue = 0, maxValue = Infinity } = resources.billingplanlimitcheck ?? {};
          changeAmount(plan, demandAmount(newAmount, minValue, maxValue), demandComingDay(validFrom));
          return sendLetter(account, 'Ihr neuer Abschlag');
        }
        // The day comes as two characters here, such as '05', while the older backend demands a
        // number. Text that isn't numeric becomes NaN and fails the range check in changeDueDay.
        if (typeof dayOfMonth !== 'string' || dayOfMonth.length !== 2) throw new Refusal(400, 'ERR_DAY_OF_MONTH');
        changeDueDay(plan, Number(dayOfMonth), demandComingDay(validFrom));
        // Stored after changeDueDay has accepted the day, so an invalid one is never kept.
        plan.alternativeDayOfMonth = Number(dayOfMonth);
        sendLetter(account, 'Ihr neuer Zahlungstermin');
      },
    },
  },
  legacy: {
    resources(supply) {
      const plan = planOf(supply);
      const permissions = permissionsOf(plan);
      // Deductions that can no longer be changed count as paid. Of twelve at 100 euros with eight
      // left, 400 are paid; for an expected 1400 the remaining 1000 make 125 each.
      const left = permissions.amountChangeDates.length;
      const value = expectedCost(supply);
      const paid = (plan.deductions.length - left) * plan.nextAmount;
      // With nothing left to change the suggestion is 0, which also avoids dividing by zero.
      const suggested = left ? Math.ceil((value - paid) / left) : 0;
      return {
        billingplans_v2: [{ ...plan, contractInfos: [plan.contractInfos] }],
        billingplanPermissions_v2: permissions,
        forecast_v2: { billingplan: { deduction: { suggested, unit: 'EUR' }, expectedAnnualAmount: { value } } },
      };
    },
    routes: {
      'GET billingplans_v2': ({ account, href }) => {
        const links = ['changeamount', 'changedueday'].map((rel) => ({ rel, href: href(rel) }));
        // The links go onto copies, as their addresses depend on the request and don't belong in
        // the stored plan.
        return account.resources.billingplans_v2?.map((plan) => ({ ...plan, links }));
      },
      'POST changeamount': (asked) => {
        const { plan, permissions, body } = legacyChange(asked, 'allowChange');
        // The limits stay those of the initial amount, as a change doesn't work them out again.
        const amount = demandAmount(body['newAmount'], permissions.amountMin, permissions.amountMax);
        changeAmount(plan, amount, demandComingDay(body['validFrom']));
        // Counted down after the change has succeeded, so refused attempts cost nothing. The third
        // change closes the amount, while the due day stays open to change.
        if (--permissions.amountChangesLeft === 0) disallowChange(asked.account, 'AMOUNT');
      },
      'POST changedueday': (asked) => {
        const { plan, permissions, body } = legacyChange(asked, 'allowDateChange');
        const dayOfMonth: unknown = body['dayOfMonth'];
        if (typeof dayOfMonth !== 'number') throw new Refusal(400, 'ERR_DAY_OF_MONTH');
        changeDueDay(plan, dayOfMonth, demandComingDay(body['validFrom']));
        // The due dates have moved, so the dates open to change must be read from the plan again.
        permissions.amountChangeDates = changeDates(plan);
      },
    },
  },
};

const refusalCode = (reason: string) => `ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_MESSAGE_${reason}`;

/**
 * Also exported for other reasons to block the amount. The due day keeps its own permission, and
 * an account without permissions is left as it is.
 */
export function disallowChange({ resources }: LegacyAccount, reason: string): void {
  const refusal = { allowChange: false, infoCodeOfDisallowance: refusalCode(reason) };
  Object.assign(resources.billingplanPermissions_v2 ?? {}, refusal);
}

const expectedCost = (supply: Supply) => yearlyCost(supply.division, expectedConsumption(supply));

/**
 * Twelve deductions, from the month after the last reading on. Until its invoice is made, a year goes on.
 * None falls due after the supply's end, so a final reading begins no new year.
 */
function planOf(supply: Supply): Plan<ContractInfo> {
  // Without an end the supply gets a date so late that no due date exceeds it.
  const { id, productName, division, lastReading, end = '9999-12-31' } = supply;
  const amount = prepayment(supply);
  // If the latest reading is not before the end, it is the final one, and the plan stays with the
  // year that began at the reading before.
  const yearStart = readingDay(supply, readingDay(supply, 0) < end ? 0 : 1);
  // A year starting on 20 March has its first deduction on 15 April.
  const first = onDayOfMonth(monthsLater(yearStart, 1), usualDueDay);
  // When the last reading is 331 to 399 days old, two more months bridge the time until the
  // invoice.
  const count = lastReading > 330 && lastReading < 400 ? 14 : 12;
  const months = Array.from({ length: count }, (_, month) => monthsLater(first, month));
  const dueDates = months.filter((dueDate) => dueDate <= end);
  // A deduction due today still counts as the next one. When all lie in the past there is none.
  const nextDeduction = dueDates.find((dueDate) => dueDate >= day(0));
  const deductions = dueDates.map((dueDate): Deduction => {
    const coming = dueDate === nextDeduction ? 'DUE' : 'OPEN';
    // On 10 June, 15 May is FULLY_PAID, 15 June DUE and 15 July OPEN.
    return { dueDate, amount, status: dueDate < day(0) ? 'FULLY_PAID' : coming, billingPlanId: `BP${id}` };
  });
  const contractInfos = { contractId: id, productName, deductionAmount: amount, currency: 'EUR', division };
  return { nextAmount: amount, currency: 'EUR', nextDeduction, deductions, contractInfos };
}

/** With cents, as the backends work them out. */
const limitsOf = ({ nextAmount }: Plan) => ({ minValue: (nextAmount * 72) / 100, maxValue: (nextAmount * 255) / 100 });

/** The bank has to know of a change five days before. */
const changeDates = (plan: Plan) => plan.deductions.map(({ dueDate }) => dueDate).filter((date) => date >= day(5));

function permissionsOf(plan: Plan): Permissions {
  // An amount of 90 gives 64.8 and 229.5. As whole euros are demanded, 65 to 229 can be chosen,
  // and maxValue is rounded down to 229.
  const { minValue, maxValue } = limitsOf(plan);
  const amountChangeDates = changeDates(plan);
  // Without a deduction at least five days ahead, amount, date and forecast are all closed, and
  // the info code says why.
  const allowed = amountChangeDates.length > 0;
  return {
    allowChange: allowed,
    allowDateChange: allowed,
    allowForecast: allowed,
    amountMin: minValue,
    amountMax: maxValue,
    maxValue: Math.floor(maxValue),
    amountChangeDates,
    infoCodeOfDisallowance: allowed ? undefined : refusalCode('BP_NO_OPEN_DEDUCTION'),
    amountChangesLeft: 3,
  };
}

/**
 * Checks what both changes of the older backend have in common and hands back the stored plan and
 * permissions themselves, so that the callers' changes last.
 */
function legacyChange({ req, account }: Asked<LegacyAccount>, right: 'allowChange' | 'allowDateChange') {
  const body = demandBody(req);
  const { billingplans_v2: [plan] = [], billingplanPermissions_v2: permissions } = account.resources;
  if (body['crsId'] !== account.id) throw new Refusal(400, 'ERR_REQUEST');
  if (!plan) throw new Refusal(404, 'ERR_BILLING_PLAN_NOT_FOUND');
  // Missing permissions count as a refusal, and a migrated account is read-only whatever they say.
  if (!permissions?.[right] || account.migratedThereforeReadOnly)
    throw new Refusal(403, 'ERR_CHANGE_BILLING_PLAN_NOT_AVAILABLE');
  return { plan, permissions, body };
}

/** Whole euros, as a number or as digits. */
function demandAmount(value: unknown, min: number, max: number): number {
  const amount = Number(value);
  // The text is tested because Number turns an empty string into 0. So 80 and '80' pass, while
  // 80.5, '-5' and a missing value don't.
  if (!/^\d+$/.test(String(value)) || amount < min || amount > max) throw new Refusal(400, 'ERR_AMOUNT');
  return amount;
}

function changeAmount(plan: Plan, amount: number, validFrom: string): void {
  plan.nextAmount = amount;
  // Wrapping and flattening makes a list of either form, the single info or the array.
  for (const info of [plan.contractInfos].flat()) info.deductionAmount = amount;
  // Deductions due before validFrom keep their old amount.
  for (const deduction of plan.deductions) if (deduction.dueDate >= validFrom) deduction.amount = amount;
}

function changeDueDay(plan: Plan, dayOfMonth: number, validFrom: string): void {
  // Also catches NaN, which is not an integer, so both backends rely on this check for the range.
  if (!Number.isInteger(dayOfMonth) || dayOfMonth < 1 || dayOfMonth > 31) throw new Refusal(400, 'ERR_DAY_OF_MONTH');
  for (const deduction of plan.deductions) {
    const moved = onDayOfMonth(deduction.dueDate, dayOfMonth);
    // Both the old and the new date must not lie before validFrom. With day 5 valid from 10 June,
    // 15 June stays because 5 June would be too early, and 15 July moves to 5 July.
    if (deduction.dueDate >= validFrom && moved >= validFrom) deduction.dueDate = moved;
  }
  // Moving can change which date comes next, so it is looked up anew.
  plan.nextDeduction = plan.deductions.find(({ dueDate }) => dueDate >= day(0))?.dueDate;
}
