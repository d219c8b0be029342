import { legacyAccount, nxAccount } from './account';
import type { Customer } from './customer';

export function both(): Customer {
  const holder = { firstName: 'Leyla', lastName: 'Yıldız', accountId: '7000926415' };
  const address = { street: 'Brunnenstraße', houseNumber: '48', postalCode: '50667', city: 'Köln' };
  const gridOperator = 'Rheinufer Netze GmbH';
  const power = {
    id: '210091338',
    holder,
    address,
    division: 'POWER' as const,
    productName: 'Nuvra Strom Öko 12',
    gridOperator,
    meter: '1EMH0081264470',
    readings: [5236, 3418, 1604],
    lastReading: 12,
  };
  return {
    about: 'Strom neu, Gas auf alter Plattform',
    person: { firstName: 'Leyla', lastName: 'Yıldız', email: 'leyla.yildiz@example.com' },
    wkcId: '7000926415',
    mfa: { hasMfaMethodRegistered: false, enabled: false },
    nx: [nxAccount(power)],
    legacy: [
      legacyAccount({
        id: '400655019',
        holder,
        address,
        division: 'GAS',
        productName: 'Nuvra Erdgas Klassik',
        gridOperator,
        meter: '30455871',
        readings: [4418, 3390, 2275],
        lastReading: 12,
      }),
      legacyAccount(
        { ...power, id: '400655027', productName: 'Nuvra Strom Klassik', lastReading: 742 },
        { deliveryStatus: 'NOT_IN_DELIVERY', migratedThereforeReadOnly: true, migrationWave: '12' },
      ),
    ],
  };
}
