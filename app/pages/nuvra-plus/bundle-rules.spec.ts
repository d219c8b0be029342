/*
 * Checks the rules that turn backend data into rows and lines for the bundle programme: matching
 * contracts with billing plans, wording bonuses and advantages, naming the holder and answering a
 * refusal. The texts for the bonuses are the German ones, so number formats and wording are tested
 * together.
 */
import { describe, expect, test } from 'vitest';
import type { Advantage, BonusOptionInfo } from '../../services/config-providers/nuvra-plus.provider';
import type { BonusOption, ContractBundle } from '../../services/nuvra-plus/bundle';
import type { BillingPlan } from '../../services/prepayments/billing-plan';
import { germanTexts } from '../../test/german-texts';
import { advantageLines, bonusLines, bundledContractsOf } from './bundle-rules';
import { holderOf, refusalOf } from './select-contract/choice-rules';

describe('the bundle programme', () => {
  // The number 123 matches the text '123' on NX only; on Legacy the comparison is strict and finds
  // nothing. Two plans of the same contract give two rows.
  test.each([
    ['NX', 123, ['123'], 1],
    ['Legacy', 123, ['123'], 0],
    ['Legacy', '123', ['123', '7', '123'], 2],
    ['NX', '123', ['7'], 0],
  ] as const)('on %s the bundle %j among the plans %j has %i rows', (type, contractId, ids, rows) => {
    const infos = ids.map((id) => ({ contractId: id }));
    // The empty plan in front has no contract and must be skipped. NX plans hold a single contract
    // info, Legacy plans a list.
    const plans = [{}, ...infos.map((info) => ({ contractInfos: type === 'NX' ? info : [info] }))] as BillingPlan[];
    expect(bundledContractsOf([{ contractId } as ContractBundle], plans, type)).toHaveLength(rows);
  });

  const credit = { type: 'BUENDEL_BONUS', bonusAmount: { value: 7.5, currency: 'EUR' } };
  const brake = { type: 'KOSTEN_BREMSE', bonusInPercent: 9.5 };
  // A credit without an amount keeps its text, with no leading space. 9.5 percent is rounded to
  // 10, and two explanations of one type give two lines. The last type has no amount, so it gets
  // no line even though it is explained.
  test.each([
    [credit, ['BUENDEL_BONUS'], ['7,50 € Nuvra Plus-Rabatt sofort']],
    [{ ...credit, bonusAmount: null }, ['BUENDEL_BONUS'], ['Nuvra Plus-Rabatt sofort']],
    [credit, ['KOSTEN_BREMSE'], []],
    [brake, ['KOSTEN_BREMSE', 'KOSTEN_BREMSE'], ['10\u00a0% Stromkostenbremse', '10\u00a0% Stromkostenbremse']],
    [{ type: 'OEKO_KOSTENLOS' }, ['OEKO_KOSTENLOS'], []],
  ])('shows %j, explained by %j, as %j', (option, explained, texts) => {
    const infos = explained.map((type) => ({ option: type }) as BonusOptionInfo);
    const lines = bonusLines([option as BonusOption], infos, germanTexts());
    // The line for the programme's offers closes the list, even when no bonus is shown.
    expect(lines.map(({ text }) => text)).toEqual([...texts, 'Nuvra Plus-Vorteilsangebote']);
  });

  test.each([
    ['NX', ['BOTH', 'NX']],
    ['Legacy', ['BOTH', 'LEGACY']],
  ] as const)('shows %s the advantages for %j', (type, shown) => {
    const advantages = ['BOTH', 'NX', 'LEGACY'].map((title) => ({ title, customerType: title }) as Advantage);
    // String stands in for the translation, so each title comes back unchanged.
    expect(advantageLines(advantages, type, String).map(({ text }) => text)).toEqual(shown);
  });

  // A first name decides for the person; without it the company's parts are joined and the last
  // name is ignored.
  test.each([
    [{ firstName: 'Anna', lastName: 'Ahrens', name1: 'Firma' }, 'Anna Ahrens'],
    [{ lastName: 'Ahrens', name1: 'Firma', name3: 'GmbH' }, 'Firma GmbH'],
    [undefined, ''],
  ])('calls the holder %j "%s"', (name, shown) => expect(holderOf(name)).toBe(shown));

  test.each([
    ['NO_DELIVERY', false],
    ['NOT_IN_DELIVERY', false],
    ['CANCELLED', true],
  ])('offers the customer service after a refusal in the state %s: %s', (status, withContact) => {
    expect(refusalOf(status)).toMatchObject({ withContact });
  });
});
