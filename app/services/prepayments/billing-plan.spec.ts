import { describe, expect, test } from 'vitest';
import { type BillingPlan, type BillingPlanContractInfo, getDeductions } from './billing-plan';

const plan = (contractInfos: BillingPlan['contractInfos'], ...dueDates: string[]): BillingPlan => ({
  nextAmount: 80,
  currency: 'EUR',
  contractInfos,
  deductions: dueDates.map((dueDate) => ({ dueDate, amount: 80, status: 'OPEN' })),
});
const product = (productName: string) => ({ productName }) as BillingPlanContractInfo;

describe('the deductions of an account', () => {
  test('come from its first two plans, the latest first, and on one day the second plan first', () => {
    const plans = [
      plan(product('Strom'), '2024-03-01', '2024-05-01'),
      plan([product('Gas')], '2024-04-01', '2024-05-01'),
      plan(product('Wärme'), '2024-06-01'),
    ];
    expect(getDeductions(plans).map(({ dueDate, productName }) => `${dueDate} ${productName}`)).toEqual([
      '2024-05-01 Gas',
      '2024-05-01 Strom',
      '2024-04-01 Gas',
      '2024-03-01 Strom',
    ]);
  });

  test('are none without a plan, or with a plan that lists none', () => {
    expect(getDeductions([])).toEqual([]);
    expect(getDeductions([{ nextAmount: 0, currency: 'EUR' }])).toEqual([]);
  });
});
