/*
 * Builds a business customer with three sites on the newer platform, each with its meter at
 * another stage: a periodic reading is due, a move-out lies ahead, a move-in has just happened.
 * The supplies differ in address, division and readings, while the changes given to nxAccount put
 * the meter into its stage.
 */
import { day } from '../day';
import { nxAccount } from './account';
import type { Customer } from './customer';

export function business(): Customer {
  // The companyName key is what makes accountOf class the three accounts as BUSINESS_SLP in
  // segment S5.
  const holder = { companyName: 'Bäckerei Köhler GmbH', name1: 'Bäckerei Köhler GmbH', accountId: '7001187702' };
  const gridOperator = 'Elbnetz Dresden GmbH';
  // The move dates are counted from today, so the stages don't go stale: the gas site is left in
  // 12 days, the newest one was taken over 5 days ago, matching its lastReading of 5. That site
  // has the single reading 0, hence no billed year, and its consumption falls back to the usual
  // 2500 kWh. The time added to day's result carries no zone, so JavaScript parses it as local
  // midnight.
  return {
    about: 'Bäckerei, deren Filiale umzieht',
    person: { firstName: 'Sabine', lastName: 'Köhler', email: 'koehler@example.com' },
    contacts: { nx: { mobilephones: [] } },
    wkcId: '7001187702',
    mfa: { hasMfaMethodRegistered: true, enabled: true },
    nx: [
      nxAccount(
        {
          id: '210102764',
          holder,
          address: { street: 'Hauptstraße', houseNumber: '31', postalCode: '01067', city: 'Dresden' },
          division: 'POWER',
          productName: 'Nuvra Strom Gewerbe',
          gridOperator,
          meter: '1ISK0077120936',
          readings: [184207, 141866, 98412],
          lastReading: 361,
        },
        { resources: { meters: [{ state: 'PERIODIC', nextReadingReason: 'MTR_PERIODIC', turnusNotification: true }] } },
      ),
      nxAccount(
        {
          id: '210102772',
          holder,
          address: { street: 'Bahnhofsplatz', houseNumber: '2', postalCode: '01445', city: 'Radebeul' },
          division: 'GAS',
          productName: 'Nuvra Erdgas Gewerbe',
          gridOperator,
          meter: '7GMT0004418270',
          readings: [26310, 17944, 9120],
          lastReading: 63,
        },
        { resources: { meters: [{ moveOutNotification: true, moveOutDate: `${day(12)}T00:00:00` }] } },
      ),
      nxAccount(
        {
          id: '210118043',
          holder,
          address: { street: 'Elbstraße', houseNumber: '9', postalCode: '01662', city: 'Meißen' },
          division: 'POWER',
          productName: 'Nuvra Strom Gewerbe',
          gridOperator,
          meter: '1ISK0081640257',
          readings: [0],
          lastReading: 5,
        },
        {
          resources: {
            meters: [
              {
                state: 'MOVE_IN',
                lastReadingDate: null,
                lastReadingReason: null,
                nextReadingReason: 'MTR_MOVE_IN',
                moveInNotification: true,
                moveInDate: `${day(-5)}T00:00:00`,
              },
            ],
            meterhistory: [],
          },
        },
      ),
    ],
  };
}
