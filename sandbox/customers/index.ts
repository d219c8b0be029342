import { arrears } from './arrears';
import { both } from './both';
import { business } from './business';
import { campaigns } from './campaigns';
import type { Customer } from './customer';
import { empty } from './empty';
import { landlord } from './landlord';
import { legacy } from './legacy';
import { meters } from './meters';
import { moving } from './moving';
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
  moving: moving(),
  campaigns: campaigns(),
  pending: pending(),
  none: none(),
  empty: empty(),
});
