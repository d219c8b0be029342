import type { BaseContract } from '../../../services/contract/contract';
import type { AccountType, ContractAccount } from '../../../services/contract/contract-account';
import { type BillingAddress, isHolders } from '../../../services/customerdata/address.service';

type Word = string | undefined;

const line = (...words: Word[]) => words.filter(Boolean).join(' ');
const filled = (lines: Word[]) => lines.filter((text): text is string => Boolean(text));

/**
 * An address as it stands on a letter. On the newer platform the account names its holder; any other recipient, and on
 * the older backend everybody, is named by the address itself.
 */
export function billingLines(address: BillingAddress, account: ContractAccount, type: AccountType): string[] {
  const { coName, street, houseNo, postCode, city } = address;
  const names = type === 'NX' && isHolders(address) ? accountNames(account) : addressNames(address, account);
  return filled([...names, coName, street && line(street, houseNo), postCode && line(postCode, city)]);
}

function accountNames({ billingAddressCustomerName: name }: ContractAccount): Word[] {
  return [name?.companyName || line(name?.firstName, name?.lastName)];
}

function addressNames(address: BillingAddress, { customerType }: ContractAccount): Word[] {
  const { name1, name2, name3, name4, firstName, lastName } = address;
  const organisation = customerType === 'BUSINESS_SLP' || address['@type'] === 'Organization';
  return [...(organisation ? [name1, name2, name3, name4] : []), firstName && line(firstName, lastName)];
}

/** Where the energy goes. */
export function deliveryLines({ street, houseNumber, postalCode, city }: BaseContract['deliveryPoint']): string[] {
  return filled([line(street, houseNumber), line(postalCode, city)]);
}

/** The same with the customer's name, and without lines of which a half is missing. */
export function completeLines(
  { deliveryPoint }: BaseContract,
  { billingAddressCustomerName: name }: ContractAccount,
): string[] {
  const { street, houseNumber, postalCode, city } = deliveryPoint;
  const pairs = [
    [name?.firstName, name?.lastName],
    [street, houseNumber],
    [postalCode, city],
  ];
  return pairs.filter((pair) => pair.every(Boolean)).map((pair) => line(...pair));
}
