import type { Asked, Routes } from './areas/area';
import type { LegacyAccount, NxAccount } from './customers/customer';
import { Refusal } from './refusal';

type Account = NxAccount | LegacyAccount;

/** The account as its list shows it: with a link for each of its resources. */
export function withLinks(account: Account, href: (resource: string) => string) {
  const links = Object.keys(account.resources).map((rel) => ({ rel, href: href(rel) }));
  return { ...account, supply: undefined, resources: undefined, links };
}

export function findAccount<A extends Account>(accounts: A[] | undefined, id: unknown): A {
  const found = accounts?.find((account) => account.id === id);
  if (!found) throw new Refusal(404, 'ERR_NOT_FOUND');
  return found;
}

/** Lets the area answer that the resource belongs to. */
export function handOver<A extends Account>(routes: Routes<A>, resource: string, asked: Asked<A>): void {
  const { req, res, account } = asked;
  const route = routes[`${req.method as 'GET'} ${resource}`];
  const stored = new Map<string, unknown>(Object.entries(account.resources)).get(resource);
  if (!route && stored === undefined) throw new Refusal(404, 'ERR_NOT_FOUND');
  if (!route && req.method !== 'GET') throw new Refusal(405, 'ERR_METHOD');

  const answer = route ? route(asked) : stored;
  if (res.headersSent) return;
  if (answer === undefined) res.end();
  else res.json(answer);
}
