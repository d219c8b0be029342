/*
 * Builds a customer with a power and a gas account for each of three homes: left, present and
 * next. The contracts of the former and present homes go through ending, which derives status,
 * contract and meter from one number of days. The power accounts form a chain by newContractId,
 * 210020663 to 210077410 to 210131207, so these ids must be changed together.
 */
import { meterCharge, tier } from '../areas/contracts/prices';
import { day } from '../day';
import type { Supply } from '../supply';
import { nxAccount } from './account';
import type { Customer, NxAccount } from './customer';

const holder = { firstName: 'Finn', lastName: 'Petersen', accountId: '7001233587' };
/**
 * The keys are the values that power and gas accept as home.
 */
const homes = {
  former: { street: 'Holstenstraße', houseNumber: '5', postalCode: '24103', city: 'Kiel' },
  present: { street: 'Hüxstraße', houseNumber: '64', postalCode: '23552', city: 'Lübeck' },
  next: { street: 'Am Mühlenteich', houseNumber: '3', postalCode: '21465', city: 'Reinbek' },
};

/**
 * The meter number is built from the id, so each account has its own.
 */
const power = (id: string, home: keyof typeof homes, readings: number[], lastReading: number): Supply => ({
  id,
  holder,
  address: homes[home],
  division: 'POWER',
  productName: 'Nuvra Strom Öko 24',
  gridOperator: 'Nordnetz Holstein GmbH',
  meter: `1ESM0${id}`,
  readings,
  lastReading,
});

/**
 * Takes the same arguments as power and overrides what differs; supply[0] is the id, so 210077428
 * gets meter 7GMT0210077428.
 */
const gas = (...supply: Parameters<typeof power>): Supply => ({
  ...power(...supply),
  division: 'GAS',
  productName: 'Nuvra Erdgas Klassik',
  meter: `7GMT0${supply[0]}`,
});

/** Ends in so many days; with a new contract it is taken along. */
function ending(supply: Supply, days: number, newContractId?: string): NxAccount {
  // Without a newContractId the contract simply ends, as the gas ones do here, and the field stays
  // undefined.
  const cancellationReason = newContractId ? 'Umzug mit Vertragsmitnahme' : 'Auszug';
  const contract = { supplyEnd: day(days), cancellationDate: day(days), cancellationReason, newContractId };
  // The supply ends on the same day as the contract, so what is derived from either agrees.
  const ended = { ...supply, end: day(days) };
  // Zero days counts as ended, here and in the delivery status below. With 20 the meter is left as
  // it is and the account stays IN_DELIVERY; with -931 the meter is CANCELED and the account
  // NOT_IN_DELIVERY.
  const meter = days > 0 ? {} : { state: 'CANCELED' };
  // The same contract object is given as the current one and as the sole list item, so the two
  // can't differ.
  return nxAccount(ended, {
    deliveryStatus: days > 0 ? 'IN_DELIVERY' : 'NOT_IN_DELIVERY',
    resources: { contract, contracts: { items: [contract] }, meters: [meter] },
  });
}

/** The next home has two rates and an intelligent meter, and the first year is cheaper. */
const nextHome = () =>
  nxAccount(power('210131207', 'next', [0], -21), {
    deliveryStatus: 'BEFORE_DELIVERY',
    resources: {
      meterhistory: [],
      tariffs: [
        {
          minimumConsumption: 1000,
          complexPrices: [tier(0, 100_000, { HT: 34.51, NT: 27.37 }, 112.8)],
          flexBonus: [
            {
              identifier: 'PROZENTUALERRABATTGP',
              amount: 10,
              amountNet: null,
              considerValidFromAndValidUntil: '0',
              validFrom: day(21),
              validUntil: null,
              durationFromMonth: '1',
              durationInMonths: '12',
            },
          ],
          meterCharges: [meterCharge('ims', 30, 0, 6000), meterCharge('ims', 40, 6000, 10_000)],
        },
      ],
    },
  });

/** Has moved once and is about to again: each account stands at another point of a move. */
export const moving = (): Customer => ({
  about: 'Zieht in drei Wochen um',
  person: { firstName: 'Finn', lastName: 'Petersen', email: 'finn.petersen@example.com' },
  wkcId: holder.accountId,
  mfa: { hasMfaMethodRegistered: false, enabled: false },
  nx: [
    ending(power('210077410', 'present', [6120, 4075, 2010], 200), 20, '210131207'),
    ending(gas('210077428', 'present', [3310, 2240, 1105], 200), 20),
    nextHome(),
    nxAccount(gas('210131215', 'next', [0], -21), {
      deliveryStatus: 'SWITCH_TO_NUVRA',
      resources: { meterhistory: [], billingplansV2: [] },
    }),
    ending(power('210020663', 'former', [9480, 7710], 931), -931, '210077410'),
    ending(gas('210020671', 'former', [5150, 4260], 931), -931),
  ],
});
