import type { Request, Response } from 'express';
import type { Customer, LegacyAccount, NxAccount } from '../customers/customer';
import type { Supply } from '../supply';

/** A request to a resource of an account, once its backend knows who asks. */
export interface Asked<Account> {
  req: Request;
  res: Response;
  customer: Customer;
  account: Account;
  /** The address of a resource of this account, in the form of its backend: for links inside an answer. */
  href: (resource: string, query?: Record<string, string>) => string;
}

/**
 * By method and resource, as in 'PUT meters'. What a route returns is the answer's JSON, unless it has answered by
 * itself. A resource without a GET route is answered as it stands in the account.
 */
export type Routes<Account> = Record<
  `${'GET' | 'PUT' | 'POST' | 'DELETE'} ${string}`,
  (asked: Asked<Account>) => unknown
>;

interface OnBackend<Account, Resources> {
  /** As on the first day. The account gets a link for each; one that only takes writes stands as `{}`. */
  resources: (supply: Supply) => Resources;
  routes?: Routes<Account>;
}

/** What the two backends keep and do for one area of the app. */
export interface Area<NxResources, LegacyResources> {
  nx: OnBackend<NxAccount, NxResources>;
  legacy: OnBackend<LegacyAccount, LegacyResources>;
}
