import type { LegacyAccount, NxAccount } from './customers/customer';
import { Refusal } from './refusal';

/** The account as its list shows it: with a link for each of its resources. */
export function withLinks({ resources, ...account }: NxAccount | LegacyAccount, href: (resource: string) => string) {
  return { ...account, links: Object.keys(resources).map((rel) => ({ rel, href: href(rel) })) };
}

export function findResource(accounts: (NxAccount | LegacyAccount)[] = [], id: unknown, name: string): unknown {
  const resources: Record<string, unknown> = { ...accounts.find((account) => account.id === id)?.resources };
  if (!(name in resources)) throw new Refusal(404, 'ERR_NOT_FOUND');
  return resources[name];
}
