/*
 * Stands in for the older backend: its status, the customer's personal data, their accounts and
 * the validation of accounts still waiting. After the request id check, most routes find their
 * customer through customerOf and then work on the live record in the world, so changes are
 * visible to later requests. Account resources are passed on to handOver, as in gateway.ts.
 * Validating a waiting account moves it into the customer's legacy list.
 */
import { type Request, Router } from 'express';
import { findAccount, handOver, withLinks } from '../accounts';
import { legacyRoutes } from '../areas';
import { normalEmail } from '../contact-points';
import type { LegacyAccount } from '../customers/customer';
import { keys } from '../keys';
import { demandStaticToken, demandBody, demandContentType, demandHeader, demandRequestId, Refusal } from '../refusal';
import { bearerOf } from '../tokens';
import type { World } from '../world';

const api = '/sales/legacy/api';

/** The older backend. Its links are paths below its interface, as the app expects them. */
export function legacy(world: World): Router {
  const router = Router();
  router.use(demandRequestId);

  router.get(`${api}/public/system/v1/status`, (req, res) => {
    demandHeader(req, 'Content-Type', 'application/json');
    demandStaticToken(req, keys.sSystemStatusApiStaticToken);
    res.json({ backendsAvailable: true });
  });

  /** The newer platform's state is asked for here too. */
  router.get('/sales/services/contract/api/public/system/status', (req, res) => {
    demandHeader(req, 'Content-Type', 'application/json');
    res.json({ backendsAvailable: true });
  });

  const customerOf = (req: Request) => {
    demandContentType(req);
    // The pattern matches any string, so no particular value is asked for.
    demandHeader(req, 'S-Client', /^/);
    return bearerOf(world, req);
  };

  router
    .route(`${api}/ciam/v1/userdata`)
    .get((req, res) => void res.json(customerOf(req).person))
    .put((req, res) => {
      const { person } = customerOf(req);
      const { email } = demandBody(req);
      // The normal form serves only as a test; the address is stored as it was sent. Other fields
      // of the body are ignored, so the name cannot be changed here.
      if (!normalEmail(email)) throw new Refusal(400, 'ERR_EMAIL');
      res.json(Object.assign(person, { email }));
    });

  router.get(`${api}/custrefsigns/v1`, (req, res) => {
    const { legacy: accounts = [] } = customerOf(req);
    res.json(accounts.map((item) => withLinks(item, addresses(item))));
  });

  router.all(`${api}/custrefsigns/v1/:resource`, (req, res) => {
    const customer = customerOf(req);
    // The account is named in the query, not in the path, which is why the links from addresses
    // always carry crsId.
    const account = findAccount(customer.legacy, req.query['crsId']);
    handOver(legacyRoutes, req.params.resource, { req, res, customer, account, href: addresses(account) });
  });

  /** Where the app asks for the consumption of a contract that has no link to it. */
  router.get(`${api}/privateconsumptions/v2`, (req, res) => {
    res.json(findAccount(customerOf(req).legacy, req.query['contractId']).resources.privateconsumption_v2 ?? []);
  });

  router
    .route(`${api}/autoregistration/v1`)
    .get((req, res) => {
      const { unvalidated = [] } = customerOf(req);
      res.json(unvalidated.map(({ autoregId, account }) => ({ autoregId, crsId: account.id })));
    })
    .post((req, res) => {
      const customer = customerOf(req);
      const { unvalidated = [] } = customer;
      const { autoregId, crsId, zipCode } = demandBody(req);
      // Both ids must belong to the same entry; a mismatch is answered like an unknown one and
      // does not count as a failure.
      const waiting = unvalidated.find((entry) => entry.autoregId === autoregId && entry.account.id === crsId);
      if (!waiting || !zipCode) throw new Refusal(400, 'ERR_REQUEST');
      // Checked before the postcode: after three wrong ones the fourth attempt gets 403 even if it
      // is right.
      if (waiting.failures >= 3) throw new Refusal(403, 'ERR_AUTOREGISTRATION_ACCOUNT_LOCKED');
      if (waiting.zipCode !== zipCode) {
        waiting.failures++;
        throw new Refusal(400, 'ERR_ZIPCODE_VALIDATION_REQUIRED');
      }
      // Removes the entry from the customer's own array, which must exist because waiting was
      // found in it. Once the array is empty, the appIds route in gateway.ts reports ACTIVE
      // instead of PENDING.
      unvalidated.splice(unvalidated.indexOf(waiting), 1);
      // Creates the list for a customer who had no legacy account before.
      (customer.legacy ??= []).push(waiting.account);
      res.json({ success: true });
    });

  return router;
}

/** The app adds parameters to some links with "&", so all have a query. */
function addresses({ id }: LegacyAccount) {
  // crsId comes first and further parameters follow, for example ?crsId=7&year=2020 for account 7
  // and a query with that year.
  return (resource: string, query?: Record<string, string>) =>
    `/custrefsigns/v1/${resource}?${new URLSearchParams({ crsId: id, ...query }).toString()}`;
}
