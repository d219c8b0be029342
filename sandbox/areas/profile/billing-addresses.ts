/*
 * Builds an account's billing addresses from its supply and applies a sent change to them. The
 * given list is never altered: a change returns a new one, which the caller has to store.
 */
import type { Request } from 'express';
import { demandBody, Refusal } from '../../refusal';
import type { Supply } from '../../supply';

export interface BillingAddress {
  addressId: string;
  billingAddressType: 'DEFAULT' | 'ALTERNATIVE';
  '@type': 'Person' | 'Organization';
  /**
   * In the entries built here a person has firstName and lastName, an organization name1 and
   * name2.
   */
  firstName?: string;
  lastName?: string;
  name1?: string;
  name2?: string;
  coName: string;
  street: string;
  houseNo: string;
  postCode: string;
  city: string;
}

const taxAdviser: BillingAddress = {
  addressId: '2',
  billingAddressType: 'ALTERNATIVE',
  '@type': 'Organization',
  name1: 'Steuerbüro Lange',
  name2: 'Buchhaltung',
  coName: '',
  street: 'Markt',
  houseNo: '4',
  postCode: '04109',
  city: 'Leipzig',
};

/** Invoices go where the energy goes; a company's also go to its tax adviser. */
export function billingAddresses({ holder, address }: Supply): BillingAddress[] {
  const { street, houseNumber: houseNo, postalCode: postCode, city } = address;
  // Without "as const" the type DEFAULT would widen to string and no longer fit BillingAddress.
  const own = { addressId: '1', billingAddressType: 'DEFAULT', coName: '', street, houseNo, postCode, city } as const;
  return 'companyName' in holder
    ? [{ ...own, '@type': 'Organization', name1: holder.name1, name2: holder.name2 }, { ...taxAdviser }]
    : [{ ...own, '@type': 'Person', firstName: holder.firstName, lastName: holder.lastName }];
}

/** Takes one whole entry, which may be in Austria. Without an id it is the holder's first. */
export function changeBillingAddress(req: Request, addresses: BillingAddress[] = []): BillingAddress[] {
  const sent = demandBody(req) as unknown as BillingAddress;
  const { street, houseNo, postCode, city } = sent;
  // A missing postCode is tested as the text "undefined", so it is refused as well.
  if (!street || !houseNo || !city || !/^\d{4,5}$/.test(postCode)) throw new Refusal(400, 'ERR_ADDRESS');
  // With no default entry stored, the sent one becomes it and gets id 1, whatever id it carried.
  if (!addresses.some(({ billingAddressType }) => billingAddressType === 'DEFAULT'))
    return [{ ...sent, addressId: '1', billingAddressType: 'DEFAULT' }, ...addresses];
  if (!addresses.some(({ addressId }) => addressId === sent.addressId)) throw new Refusal(400, 'ERR_ADDRESS_ID');
  // The sent entry replaces the stored one whole, so a field that is left out is gone.
  return addresses.map((address) => (address.addressId === sent.addressId ? sent : address));
}
