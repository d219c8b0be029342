import { arrears } from './arrears';
import { both } from './both';
import { business } from './business';
import type { Customer } from './customer';
import { empty } from './empty';
import { landlord } from './landlord';
import { legacy } from './legacy';
import { meters } from './meters';
import { none } from './none';
import { nx } from './nx';
import { pending } from './pending';

/** Everybody who can sign in, as on the first day. */
export const customers = (): Record<string, Customer> => ({
  nx: nx(),
  legacy: legacy(),
  both: both(),
  business: business(),
  meters: meters(),
  arrears: arrears(),
  landlord: landlord(),
  pending: pending(),
  none: none(),
  empty: empty(),
});
