/*
 * Builds a customer who is known on both platforms: current power on the newer one, current gas
 * and an ended power account on the older one. The supplies are spread from one another, so a
 * change to the first reaches the later ones unless they override the field.
 */
import { legacyContract } from '../areas/contracts';
import { inBundle } from '../areas/loyalty';
import { day } from '../day';
import { noConsents } from '../areas/profile/consents';
import { legacyAccount, nxAccount } from './account';
import type { Customer } from './customer';

export function both(): Customer {
  const holder = { firstName: 'Leyla', lastName: 'Yıldız', accountId: '7000926415' };
  const address = { street: 'Brunnenstraße', houseNumber: '48', postalCode: '50667', city: 'Köln' };
  const gridOperator = 'Rheinufer Netze GmbH';
  // Without a Supply annotation, division would widen to string; `as const` keeps it assignable to
  // Division.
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
  const gas = {
    ...power,
    id: '400655019',
    division: 'GAS' as const,
    productName: 'Nuvra Erdgas Klassik',
    meter: '30455871',
    readings: [4418, 3390, 2275],
  };
  // The 742 stands in both lastReading and end, with opposite signs; change the two together.
  const formerPower = {
    ...power,
    id: '400655027',
    productName: 'Nuvra Strom Klassik',
    lastReading: 742,
    end: day(-742),
  };
  // Gets no account of its own and shows up just among the contracts of the former power account.
  // It inherits the end, so both contracts stop on the same day.
  const formerHeating = { ...formerPower, id: '400655035', productName: 'Nuvra Wärmestrom', meter: '0030118842' };
  // supplyEnd comes after the spread so that it wins over whatever legacyContract sets.
  const formerContracts = [formerPower, formerHeating].map((supply) => ({
    ...legacyContract(supply),
    supplyEnd: supply.end,
  }));
  // `with` puts a whole new entry at place 0 instead of patching the old one, hence all its fields
  // are spelled out.
  const online = {
    prefcommchannel: { communicationChannel: 'EMAIL' as const },
    consentsV2: noConsents().with(0, { contactPointType: 'EMAIL', value: 'leyla.yildiz@example.com', status: 'GIVEN' }),
  };
  return {
    about: 'Strom neu, Gas auf alter Plattform',
    person: { firstName: 'Leyla', lastName: 'Yıldız', email: 'leyla.yildiz@example.com' },
    contacts: {
      nx: { emails: [{ value: 'leyla.yildiz@example.com', valueNew: 'leyla@example.org', defaultEntry: true }] },
      legacy: { phones: [] },
    },
    wkcId: '7000926415',
    mfa: { hasMfaMethodRegistered: false, enabled: false },
    nx: [nxAccount(power, { resources: { ...inBundle(power.id, 'POWER'), ...online } })],
    legacy: [
      legacyAccount(gas, { resources: inBundle(gas.id, 'GAS') }),
      legacyAccount(formerPower, {
        deliveryStatus: 'NOT_IN_DELIVERY',
        migratedThereforeReadOnly: true,
        migrationWave: '12',
        resources: { contracts_v2: formerContracts },
      }),
    ],
  };
}
