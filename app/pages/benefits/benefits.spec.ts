/*
 * Checks two pure functions of the offers: the verdict on whether a customer is an existing one,
 * and the blocks that an offer's raw attributes turn into.
 */
import { describe, expect, test } from 'vitest';
import { blocksOf } from './detail/offer';
import { checkIfUserIsExistingCustomer } from './gate';

describe("the partners' offers", () => {
  test.each([
    [{}, 'existing'],
    [{ supplyStart: '2023-01-01' }, 'new'],
    [{ newCustomerDate: 'bald' }, 'new'],
    [{ newCustomerDate: undefined }, 'undecided'],
    [{ newCustomerDate: undefined, deliveryStatus: 'SWITCH_TO_NUVRA' }, 'new'],
    [{ supplyStart: 'unbekannt' }, 'failed'],
    [{ supplyStart: undefined, status: 'FAILED' }, 'failed'],
    [{ supplyStart: undefined, status: 'PENDING' }, 'undecided'],
  ] as const)('take a customer with %j for: %s', (changes, verdict) => {
    // The defaults describe an existing customer, supplied one day before the cut-off. Each row
    // changes a single fact or two; supply on the cut-off day itself already counts as new.
    const facts = { status: 'SUCCESS', supplyStart: '2022-12-31', newCustomerDate: '2023-01-01', ...changes } as const;
    expect(checkIfUserIsExistingCustomer(facts)).toBe(verdict);
  });

  const file = { path: 'https://partner.example/a.pdf', label: 'A' };
  // Only the named blocks are compared. A flag of '1' brings out the price 1234.5 as '1.234,50 €',
  // whereas 'true' does not count as set.
  test.each([
    [{ multiSRC: [file] }, { firstFile: file.path, files: [] }],
    [{ multiSRC: [file, { path: file.path }, { path: 'file:///etc', label: 'B' }] }, { files: [file] }],
    [
      { price: '1234.5', hasPrice: '1', priceReduced: 9 },
      { price: '1.234,50 €', priceReduced: '9,00 €' },
    ],
    [{ price: 5, hasPrice: 'true' }, { price: '' }],
    [{ bubbleText: 'Neu', hasBubble: '0' }, { banner: undefined }],
    [{ targetLink: file.path }, { partnerPage: undefined }],
    [{ targetLink: 'CONTACT_LEGACY', hasTargetLink: '1' }, { partnerPage: undefined }],
    [{ codeurl: ' javascript:alert(1)' }, { redeemPage: undefined }],
  ])('show of %j: %j', (offer, blocks) => expect(blocksOf(offer)).toMatchObject(blocks));
});
