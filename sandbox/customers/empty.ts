/*
 * A customer with two empty lists: known on both platforms, but without an account on either.
 */
import type { Customer } from './customer';

export const empty = (): Customer => ({
  about: 'Bekannt, aber ohne Verträge',
  person: { firstName: 'Peter', lastName: 'Schmitt', email: 'peter.schmitt@example.com' },
  wkcId: '7000544176',
  mfa: { hasMfaMethodRegistered: false, enabled: false },
  nx: [],
  legacy: [],
});
