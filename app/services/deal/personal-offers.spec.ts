/*
 * Runs composeDeals over one fixed list of deals and compares the titles, so both the choice and
 * the order count.
 */
import { expect, test } from 'vitest';
import type { Deal } from './deal.service';
import { composeDeals } from './personal-offers';

const deals = [
  { title: 'solar', nbaId: 's' },
  { title: 'switch', type: 'productSwitch' },
  { title: 'second switch', type: 'productSwitch' },
  { title: 'general', type: 'link' },
  { title: 'heat pump', nbaId: 'h' },
] as Deal[];

// The id "other" matches no deal and adds nothing; "h", "s", "h" gives heat pump before solar,
// each once.
test.each([
  [false, [], ['general']],
  [true, ['other'], ['general', 'switch']],
  [true, ['h', 's', 'h'], ['general', 'switch', 'heat pump', 'solar']],
])('with a switch on offer: %s, and the campaigns %j, the deals are %j', (withSwitch, ids, titles) => {
  const campaigns = ids.map((campaignId) => ({ campaignId }));
  expect(composeDeals(deals, withSwitch, campaigns).map(({ title }) => title)).toEqual(titles);
});
