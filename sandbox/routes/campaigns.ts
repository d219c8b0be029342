/*
 * Plays the campaign service and the site's product file from one list of products. A GET offers a
 * customer's account the products of its division, the fixed teaser and the customer's remaining
 * pop-ups; a PUT reports an answer to a campaign and takes the pop-up of that name off the
 * customer. Both first find the customer, then check the account named in the request.
 */
import { type Request, Router } from 'express';
import { findAccount } from '../accounts';
import type { Customer } from '../customers/customer';
import { demandBody, demandRequestId, Refusal } from '../refusal';
import type { World } from '../world';
import { demandClient, nxCustomer } from './gateway';

const flows = '/content/nuvra-de-zwei/de/produktwechsel';

/** The products that one can switch to. */
const products = [
  { campaignId: 'strom-flex', rank: 2, division: 'POWER', linkUrlApp: `${flows}/strom-flex` },
  { campaignId: 'strom-oeko-36', rank: 1, division: 'POWER', linkUrlApp: `${flows}/strom-oeko-36` },
  { campaignId: 'biogas', rank: 1, division: 'GAS', linkUrlApp: `${flows}/biogas` },
];

/** A remote deal with this `nbaId` is shown to everybody on the newer platform. */
const teaser = { campaignId: 'waermepumpe', name: 'Wärmepumpe' };

/** The campaign service, and the file on the supplier's site that says where each product is ordered. */
export function campaigns(world: World): Router {
  const router = Router();

  router.get('/site/api/assets/nuvra/nuvra-de-zwei/campaigns/nba-campaigns.json', demandRequestId, (_req, res) => {
    res.json({
      properties: { elements: { campaigns: { value: products.map((product) => JSON.stringify(product)) } } },
    });
  });

  router
    .route('/services/confirmation/1.0/api/campaign')
    .all(demandRequestId, demandClient)
    .get((req, res) => {
      const customer = nxCustomer(world, req);
      const { supply } = accountNamed(customer, req.query);
      if (req.query['promote'] !== 'no') throw new Refusal(400, 'ERR_REQUEST');
      const offered = products.filter(({ division }) => division === supply.division);
      // The id is the name in lower case, but a PUT must send back the name itself, as the filter
      // there compares exactly.
      const popUps = (customer.popUps ?? []).map((name) => ({ campaignId: name.toLowerCase(), name }));
      res.json({
        processes: [
          { name: 'Products', campaigns: offered.map(({ campaignId }) => ({ campaignId })) },
          { name: 'Teaser', locations: [{ name: 'Dashboard', campaigns: [teaser] }] },
          { name: 'Pop Up', locations: [{ name: 'Dashboard', campaigns: popUps }] },
        ],
      });
    })
    .put((req, res) => {
      const customer = nxCustomer(world, req);
      const update = demandBody(req);
      // Called only for its checks: a wrong account ends the request before anything changes.
      accountNamed(customer, update);
      const { campaign, location, process, value = '' } = update;
      if (!campaign || !location || !process || !['Yes - App', 'No (Button) - App'].includes(value))
        throw new Refusal(400, 'ERR_REQUEST');
      // Changes the record that the GET reads, so the pop-up isn't offered again. A campaign that
      // is no pop-up changes nothing and still gets status 200.
      customer.popUps = customer.popUps?.filter((name) => name !== campaign);
      res.json({ status: 200 });
    });

  return router;
}

/**
 * Takes the fields from the query of a GET or the body of a PUT. Contract and wkcId have to belong
 * together, or the request ends with 400.
 */
function accountNamed(customer: Customer, { contractNumber, wkcId }: Request['query']) {
  const account = findAccount(customer.nx, contractNumber);
  if (wkcId !== account.loggedWkcid) throw new Refusal(400, 'ERR_REQUEST');
  return account;
}
