import { type Request, Router } from 'express';
import { keys } from '../keys';
import { escape, page, pageToApp, readCookie } from '../page';
import { demandHeader, demandRequestId, Refusal } from '../refusal';
import { issueTokens, type Provider, readToken } from '../tokens';
import type { World } from '../world';

const clients = {
  ciam: { id: keys.sCiamClientId, redirect: 'dovezivor://auth/success' },
  sf: { id: keys.sSfClientId, redirect: 'dovezivor://auth/nx/success' },
};

/** One of the two identity providers. */
export function identity(world: World, provider: Provider): Router {
  const router = Router();
  const client = clients[provider];

  /** The first provider asks who is there; the second knows from the first. */
  router.get('/services/oauth2/authorize{/:experience}', (req, res) => {
    const query = req.query as Record<string, string>;
    if (query['client_id'] !== client.id) throw new Refusal(400, 'ERR_CLIENT');
    if (query['redirect_uri'] !== client.redirect) throw new Refusal(400, 'ERR_REDIRECT_URI');
    if (query['response_type'] !== 'token id_token') throw new Refusal(400, 'ERR_RESPONSE_TYPE');
    if (!query['nonce']) throw new Refusal(400, 'ERR_NONCE');

    const id = query['customer'] ?? (provider === 'sf' ? signedInCustomer(req) : '');
    if (!world.customers[id] || (provider === 'sf' && !world.customers[id].nx)) {
      res.send(customerPage(world, provider, query));
      return;
    }
    world.revoked.delete(id);
    res.cookie('customer', id, { path: '/sandbox', httpOnly: true, sameSite: 'lax' });
    const tokens = issueTokens(world, provider, id, world.tokens.nonce ?? query['nonce']);
    res.send(pageToApp('Sie werden angemeldet …', `${client.redirect}#${new URLSearchParams(tokens).toString()}`));
  });

  router.post('/services/oauth2/token', demandRequestId, (req, res) => {
    const { grant_type, refresh_token, client_id } = req.body as Record<string, string>;
    if (grant_type !== 'refresh_token') throw new Refusal(400, 'ERR_GRANT_TYPE');
    if (client_id !== client.id) throw new Refusal(400, 'ERR_CLIENT');
    const { sub } = readToken(provider, 'refresh', refresh_token);
    if (world.revoked.has(sub) || world.revoked.has(refresh_token!)) throw new Refusal(400, 'ERR_TOKEN_REVOKED');
    const tokens = issueTokens(world, provider, sub);
    res.json(world.tokens.renewRefreshToken ? tokens : { ...tokens, refresh_token: undefined });
  });

  router.get('/services/oauth2/revoke', demandRequestId, (req, res) => {
    demandHeader(req, 'Content-Type', /^application\/x-www-form-urlencoded/);
    const { token } = req.query as { token: string };
    readToken(provider, 'refresh', token);
    world.revoked.add(token);
    res.end();
  });

  return router;
}

/** Whoever chose a name on the first provider's page. */
export const signedInCustomer = (req: Request) => readCookie(req, 'customer');

function customerPage(world: World, provider: Provider, query: Record<string, string>): string {
  const items = Object.entries(world.customers)
    .filter(([, { nx }]) => provider === 'ciam' || nx)
    .map(([customer, { person, about }]) => {
      const href = `?${new URLSearchParams({ ...query, customer }).toString()}`;
      const name = `${person.firstName} ${person.lastName}`;
      return `<li><a href="${escape(href)}" data-test="${customer}">${escape(name)}<small>${escape(about)}</small></a></li>`;
    });
  return page('Anmelden', `<p>Als wer möchten Sie die App ausprobieren?</p><ul>${items.join('')}</ul>`);
}
