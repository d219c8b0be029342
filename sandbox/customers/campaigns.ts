import { nxAccount } from './account';
import type { Customer } from './customer';

/** The only one whom the dashboard asks something after signing in. */
export const campaigns = (): Customer => ({
  about: 'Wird um Einwilligungen gebeten',
  person: { firstName: 'Helga', lastName: 'Winter', email: 'helga.winter@example.com' },
  wkcId: '7000871904',
  mfa: { hasMfaMethodRegistered: false, enabled: false },
  popUps: ['OKO', 'Consent'],
  nx: [
    nxAccount({
      id: '210068152',
      holder: { firstName: 'Helga', lastName: 'Winter', accountId: '7000871904' },
      address: { street: 'Marktstraße', houseNumber: '21', postalCode: '99084', city: 'Erfurt' },
      division: 'POWER',
      productName: 'Nuvra Strom Öko 12',
      gridOperator: 'Geranetz Erfurt GmbH',
      meter: '1EMH0074410963',
      readings: [7702, 6088, 4431],
      lastReading: 118,
    }),
  ],
});
