/*
 * Builds a customer whose one contract still waits for its postcode. The account is complete
 * already but sits under unvalidated, while the empty legacy list makes the customer known without
 * accounts.
 */
import { legacyAccount } from './account';
import type { Customer } from './customer';

/**
 * zipCode repeats the postcode of the account's address; keep the two equal. The single reading
 * gives no billed year.
 */
export const pending = (): Customer => ({
  about: 'Bestätigt seinen Vertrag mit 04109',
  person: { firstName: 'Tobias', lastName: 'Brandt', email: 'tobias.brandt@example.com' },
  wkcId: '7001204459',
  mfa: { hasMfaMethodRegistered: false, enabled: false },
  legacy: [],
  unvalidated: [
    {
      autoregId: '88213',
      zipCode: '04109',
      failures: 0,
      account: legacyAccount(
        {
          id: '400990152',
          holder: { firstName: 'Tobias', lastName: 'Brandt', accountId: '7001204459' },
          address: { street: 'Gottschedstraße', houseNumber: '19', postalCode: '04109', city: 'Leipzig' },
          division: 'POWER',
          productName: 'Nuvra Strom Klassik',
          gridOperator: 'Pleißenetz Leipzig GmbH',
          meter: '51820047',
          readings: [20418],
          lastReading: 8,
        },
        {
          resources: {
            meterhistory: [{ readingStatus: 'MTR_BLOCKED' }],
            billingplanPermissions_v2: { allowForecast: false },
          },
        },
      ),
    },
  ],
});
