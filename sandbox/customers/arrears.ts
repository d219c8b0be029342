/*
 * Builds a customer with three accounts on the older backend: power and gas with invoices to pay,
 * and a second power contract that is still switching. All three derive from one power supply, so
 * holder and address agree. There is no nx list, which makes the customer unknown on the newer
 * platform.
 */
import { withRunningPlan } from '../areas/payments/installments';
import { germanIban } from '../banks';
import type { Supply } from '../supply';
import { legacyAccount } from './account';
import type { Customer } from './customer';

export function arrears(): Customer {
  // By billedYears the newest year is 21630 - 17215 = 4415 kWh and costs 1561.34 euros. Twelve
  // prepayments of 88 euros, set by the 2813 kWh before, cover 1056, so 505.34 stay due.
  const power: Supply = {
    id: '400733105',
    holder: { firstName: 'Miriam', lastName: 'Okafor', accountId: '7000472903' },
    address: { street: 'Am Deich', houseNumber: '22', postalCode: '28195', city: 'Bremen' },
    division: 'POWER',
    productName: 'Nuvra Strom Klassik',
    gridOperator: 'Wesernetz Bremen Mitte GmbH',
    meter: '47720461',
    readings: [21630, 17215, 14402],
    lastReading: 15,
  };
  // Readings are cubic metres: 2106 of them make 21692 kWh.
  const gas: Supply = {
    ...power,
    id: '400733113',
    division: 'GAS',
    productName: 'Nuvra Erdgas Klassik',
    meter: '30915580',
    readings: [7310, 5204, 3788],
    lastReading: 80,
  };
  const restricted = { c2b: { changeRestricted: true }, b2c: { iban: germanIban('28195500', '88120457') } };
  return {
    about: 'Nachzahlung offen, Ratenplan für Gas',
    person: { firstName: 'Miriam', lastName: 'Okafor', email: 'miriam.okafor@example.com' },
    wkcId: '7000472903',
    mfa: { hasMfaMethodRegistered: false, enabled: false },
    legacy: [
      // Only without a lowest amount can the field be emptied, and so the due day be moved.
      legacyAccount(power, {
        resources: { bankaccounts: { c2b: null, b2c: null }, billingplanPermissions_v2: { amountMin: 0 } },
      }),
      withRunningPlan(
        legacyAccount(gas, { resources: { bankaccounts: restricted, invoices: [{}, { status: 'PARTLY_PAID' }] } }),
      ),
      legacyAccount(
        { ...power, id: '400733121', meter: '47731902', readings: [0], lastReading: 0 },
        { deliveryStatus: 'SWITCH_TO_NUVRA', resources: { billingplans_v2: [] } },
      ),
    ],
  };
}
