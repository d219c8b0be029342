/*
 * Checks the start-date window, the count of instalments still to come, and the HTML of both
 * tables. Plans are dated relative to today, so the results don't depend on when the tests run.
 * Tables are parsed before they are compared, which shows what a browser would make of them.
 */
import { addDays } from 'date-fns';
import { describe, expect, test } from 'vitest';
import type { InstallmentPlan, InstallmentPlanOffer } from '../../../services/contract-data/installment-plan';
import { formatDate, formateDateToDisplay } from '../../../services/general/dates';
import type { TextOf } from '../../../services/general/texts';
import { getNextDueDate, getRemainingMonths, isOfferedStartDate, planTable, summaryTable } from './installment-rules';

// The days just inside and just outside each end; an empty text is no date and so not on offer.
test.each([
  ['2024-05-14', false],
  ['2024-05-15', true],
  ['2024-06-14', true],
  ['2024-06-15', false],
  ['', false],
])('from 15 May to 14 June, "%s" is on offer: %s', (date, offered) => {
  const offer = { earliestStartDate: '2024-05-15', latestStartDate: '2024-06-14' } as InstallmentPlanOffer;
  expect(isOfferedStartDate(date, offer)).toBe(offered);
});

describe('a running plan', () => {
  const dueIn = (...days: number[]) =>
    ({ installments: days.map((offset) => ({ dueDate: formatDate(addDays(new Date(), offset)) })) }) as InstallmentPlan;

  test('counts only what falls due after today', () => {
    // Of these four, the one 30 days ago and the one due today drop out; the next is in 30 days
    // and 2 remain.
    const plan = dueIn(-30, 0, 30, 60);
    expect([getNextDueDate(plan), getRemainingMonths(plan)]).toEqual([
      formateDateToDisplay(addDays(new Date(), 30)),
      2,
    ]);
  });

  test('has no next day once all are past', () => {
    expect([getNextDueDate(dueIn(-1)), getRemainingMonths(dueIn(-1))]).toEqual(['', 0]);
  });
});

describe('the tables', () => {
  // Gives back the key itself for all but EUR, so expected cells can be read off the input.
  const text: TextOf = (key) => (key === 'EUR' ? '€' : (key ?? ''));
  // Only td cells are collected; the titles stand in th and are skipped.
  const cells = (table: string) => [...new DOMParser().parseFromString(table, 'text/html').querySelectorAll('td')];

  test('show short dates, and amounts without a thousands point', () => {
    const table = summaryTable([{ dueDate: '2024-05-15', amount: 1234.5, currency: 'EUR' }], text);
    expect(cells(table).map((cell) => cell.innerHTML)).toEqual(['15.5.2024', '1234,50 €']);
  });

  test("colour the states, and show the backend's words as text", () => {
    // The date can't be read and leaves its cell empty. The second state has no colour of its own
    // and falls back to dark grey.
    const installments = ['OUTSTANDING', '<img>'].map((status) => ({ dueDate: '?', amount: 1, status }));
    const table = planTable({ status: 'ACTIVE', currency: '<i>', openAmount: 2, installments }, text);
    // innerHTML writes a bracket within text as an entity, so &lt;img&gt; proves that no element
    // was made of it.
    expect(cells(table).map((cell) => cell.innerHTML)).toEqual([
      '',
      '1,00 &lt;i&gt;',
      '<b style="color: var(--nuvra-red)">OUTSTANDING</b>',
      '',
      '1,00 &lt;i&gt;',
      '<b style="color: var(--nuvra-darkgrey)">&lt;img&gt;</b>',
    ]);
  });
});
