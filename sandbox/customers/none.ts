/*
 * A person who can sign in but has no account list, hence unknown on both platforms.
 */
import type { Customer } from './customer';

export const none = (): Customer => ({
  about: 'Keine Kundin von Nuvra',
  person: { firstName: 'Maria', lastName: 'Rossi', email: 'maria.rossi@example.com' },
  wkcId: '7001211030',
  mfa: { hasMfaMethodRegistered: false, enabled: false },
});
