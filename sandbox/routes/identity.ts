/*
 * Plays an identity provider, mounted once for each of the two kinds. Authorize checks the
 * client's parameters, settles on a customer, remembers them in a cookie and returns tokens in the
 * fragment of the app's redirect address. The token route trades a refresh token for new tokens,
 * and revoke blocks one. All three share the set of revoked names in the world, which holds
 * customer ids and refresh tokens side by side.
 */
import { Router } from 'express';
import type { Customer } from '../customers/customer';
import { keys } from '../keys';
import { escapeHtml, page, pageToApp, readCookie } from '../page';
import { demandBody, demandHeader, demandRequestId, Refusal } from '../refusal';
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

    // The second provider knows only customers with nx accounts; the first accepts all of them.
    const members = Object.entries(world.customers).filter(([, { nx }]) => provider === 'ciam' || nx);
    // A customer in the query wins over the cookie. The first provider ignores the cookie, so it
    // shows the choice again at each sign-in. An unknown id leads to the choice as well, not to an
    // error.
    const id = query['customer'] ?? (provider === 'sf' ? readCookie(req, 'customer') : '');
    if (!members.some(([member]) => member === id)) {
      res.send(customerPage(members, query));
      return;
    }
    // Lifts a block on the customer as a whole; refresh tokens that were revoked one by one stay
    // blocked.
    world.revoked.delete(id);
    res.cookie('customer', id, { path: '/sandbox', httpOnly: true, sameSite: 'lax' });
    // A nonce set in the world replaces the one asked for, which lets a test provoke a mismatch in
    // the app.
    const tokens = issueTokens(world, provider, id, world.tokens.nonce ?? query['nonce']);
    res.send(pageToApp('Sie werden angemeldet …', `${client.redirect}#${new URLSearchParams(tokens).toString()}`));
  });

  router.post('/services/oauth2/token', demandRequestId, (req, res) => {
    const { grant_type, refresh_token, client_id } = demandBody(req);
    if (grant_type !== 'refresh_token') throw new Refusal(400, 'ERR_GRANT_TYPE');
    if (client_id !== client.id) throw new Refusal(400, 'ERR_CLIENT');
    const { sub } = readToken(provider, 'refresh', refresh_token);
    // Either the customer or this very token may have been revoked.
    if ([sub, refresh_token!].some((name) => world.revoked.has(name))) throw new Refusal(400, 'ERR_TOKEN_REVOKED');
    // With singleUse on and renewRefreshToken off, the token is spent and no successor is
    // returned, so the next refresh fails.
    if (world.tokens.singleUse) world.revoked.add(refresh_token!);
    const tokens = issueTokens(world, provider, sub);
    // The undefined value vanishes from the JSON, so the answer has no refresh_token at all.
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

function customerPage(members: [string, Customer][], query: Record<string, string>): string {
  const items = members.map(([customer, { person, about }]) => {
    // Repeats the whole query and adds the choice, so the link runs through the same authorize
    // checks again with its nonce and redirect address intact.
    const href = `?${new URLSearchParams({ ...query, customer }).toString()}`;
    const name = `${person.firstName} ${person.lastName}`;
    return `<li><a href="${escapeHtml(href)}" data-test="${customer}">${escapeHtml(name)}<small>${escapeHtml(about)}</small></a></li>`;
  });
  return page('Anmelden', `<p>Als wer möchten Sie die App ausprobieren?</p><ul>${items.join('')}</ul>`);
}
