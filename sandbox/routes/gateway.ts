/*
 * Answers for the newer platform: which apps a sign-in is known to, its second factor, and the
 * contracts of nx customers. Every request passes the request id and client checks before its
 * route. The account routes find the customer by bearer token, while the contract routes use the
 * two sf tokens through nxCustomer. Resources of a contract are passed on to handOver together
 * with a function that builds links to its siblings.
 */
import { type Request, type RequestHandler, Router } from 'express';
import { findAccount, handOver, withLinks } from '../accounts';
import { nxRoutes } from '../areas';
import type { Customer, NxAccount } from '../customers/customer';
import { keys } from '../keys';
import { demandContentType, demandHeader, demandRequestId } from '../refusal';
import { bearerOf, holderOf } from '../tokens';
import type { World } from '../world';

const account = '/nx/qgw/zlcs-account-api/v2/qgw/is3/api';
const contracts = '/nx/qgw/zlcscontract/v2/qgw/is3/api/v1/contracts';

export const demandClient: RequestHandler = (req, _res, next) => {
  demandHeader(req, 'client_id', keys.sNXEndpointClientId);
  demandHeader(req, 'client_secret', keys.sNXEndpointClientSecret);
  next();
};

/** Who asks with the tokens of the second provider. */
export function nxCustomer(world: World, req: Request): Customer {
  demandContentType(req);
  // The result is not used: the call matters only for refusing a bad access token. The customer
  // comes from the id token.
  holderOf(world, 'sf', 'access', req.get('access_token'));
  return holderOf(world, 'sf', 'id', req.get('id_token'));
}

/** The newer platform, and what both kinds of customers ask it about their sign-in. */
export function gateway(world: World): Router {
  const router = Router();
  router.use(demandRequestId, demandClient);

  router.get(`${account}/appIds`, (req, res) => {
    const { wkcId, nx, legacy, unvalidated } = bearerOf(world, req);
    // Derived from the presence of the account lists, so a customer who gains a first legacy
    // account is known under '1006' from then on.
    const known: Record<string, boolean> = { '1006': !!legacy, '1002': !!nx };
    const status = unvalidated?.length ? 'PENDING' : 'ACTIVE';
    // The URL is relative and needs some base to be parsed; the host is never used. getAll gives a
    // list even for a single appId. For a customer with nx only and nothing unvalidated,
    // appId=1002&appId=1006 yields ACTIVE and then NONE.
    const appIds = new URL(req.url, 'http://gateway').searchParams.getAll('appId').map((appId) => {
      const existForApp = known[appId] ?? false;
      return { appId, existForApp, status: existForApp ? status : 'NONE' };
    });
    res.json({ appIds, WKCID: wkcId });
  });

  router
    .route(`${account}/mfa`)
    .get((req, res) => void res.json(bearerOf(world, req).mfa))
    .delete((req, res) => {
      bearerOf(world, req).mfa = { hasMfaMethodRegistered: false, enabled: false };
      res.end();
    });

  router.get(`${contracts}/links`, (req, res) => {
    const { nx: accounts = [] } = nxCustomer(world, req);
    res.json(accounts.map((item) => withLinks(item, addresses(req, item))));
  });

  router.all(`${contracts}/:id/:resource`, (req, res) => {
    const customer = nxCustomer(world, req);
    const asked = findAccount(customer.nx, req.params.id);
    handOver(nxRoutes, req.params.resource, { req, res, customer, account: asked, href: addresses(req, asked) });
  });

  return router;
}

/**
 * Returns a builder of absolute links below one contract, taken from the host and mount path of
 * the current request. The question mark appears only when a query is given, unlike in legacy.ts.
 */
function addresses(req: Request, { id }: NxAccount) {
  const base = `${req.protocol}://${req.host}${req.baseUrl}${contracts}/${id}`;
  return (resource: string, query?: Record<string, string>) =>
    `${base}/${resource}${query ? `?${new URLSearchParams(query).toString()}` : ''}`;
}
