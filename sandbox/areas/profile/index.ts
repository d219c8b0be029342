/*
 * Answers the profile requests of both backends. Person, MFA state and contact data live on the
 * customer, while channels, billing addresses and consents live in the resources of the single
 * account. The helpers check a request and throw a Refusal before their result is assigned, so a
 * refused change leaves the stored state as it was.
 */
import type { NxAccount } from '../../customers/customer';
import { demandBody, Refusal } from '../../refusal';
import type { Area, Asked } from '../area';
import { openCase } from '../inbox/cases';
import { type BillingAddress, billingAddresses, changeBillingAddress } from './billing-addresses';
import { changeConsents, type Consent, noConsents } from './consents';
import { changeLegacyContactData, changeNxContactData, contactData } from './contact-data';

/**
 * These lists serve twice: the resource types below are derived from them, and demandChannel
 * checks requests against them. A new channel is added here alone.
 */
const nxChannels = ['EMAIL', 'POSTMAIL'] as const;
const legacyChannels = ['EMAIL_WITH_LINK', 'EMAIL_WITH_ATTACHMENT', 'PAPER'] as const;
/**
 * A request's Type must equal one of these exactly, capitals included.
 */
const contactReasons = [
  'Zählerstand',
  'Abschlag',
  'Vertrag',
  'Rechnung',
  'allgemeine Anfrage',
  'Beschwerde',
  'Zahlungsmöglichkeiten und Zahlungsverkehr',
];

/** On each account one also finds what belongs to the customer. */
export interface NxProfileResources {
  customer: object;
  mfastatus: object;
  contacts: object;
  contactform: object;
  prefcommchannel: { communicationChannel: (typeof nxChannels)[number] };
  billingaddresses: BillingAddress[];
  consentsV2: Consent[];
}

export interface LegacyProfileResources {
  communicationdata: object;
  communicationsprefs_v3: { type: (typeof legacyChannels)[number]; crsId: string };
  billingaddresses: BillingAddress[];
  /**
   * Only a target for PUT; the addresses themselves are kept in billingaddresses.
   */
  billingaddress: object;
}

export const profile: Area<NxProfileResources, LegacyProfileResources> = {
  nx: {
    // The entries that start as an empty object hold no data: they are either answered by a GET
    // route of their own or only written to.
    resources: (supply) => ({
      customer: {},
      mfastatus: {},
      contacts: {},
      contactform: {},
      prefcommchannel: { communicationChannel: 'POSTMAIL' },
      billingaddresses: billingAddresses(supply),
      consentsV2: noConsents(),
    }),
    routes: {
      'GET customer': ({ customer }) => customer.person,
      'GET mfastatus': ({ customer }) => customer.mfa,
      'DELETE mfastatus': ({ customer }) => {
        customer.mfa = { hasMfaMethodRegistered: false, enabled: false };
      },
      'GET contacts': ({ customer }) => contactData(customer, 'nx'),
      'PUT contacts': ({ req, customer }) => changeNxContactData(req, customer),
      'POST contactform': takeContactRequest,
      'PUT prefcommchannel': ({ req, account: { resources } }) => {
        const communicationChannel = demandChannel(nxChannels, demandBody(req)['communicationChannel']);
        // The assignment is also the result, so the answer shows what was stored.
        return (resources.prefcommchannel = { communicationChannel });
      },
      'PUT billingaddresses': ({ req, account: { resources } }) => {
        resources.billingaddresses = changeBillingAddress(req, resources.billingaddresses);
      },
      'PUT consentsV2': ({ req, account: { resources } }) => {
        resources.consentsV2 = changeConsents(req, resources.consentsV2);
      },
    },
  },
  legacy: {
    resources: (supply) => ({
      communicationdata: {},
      communicationsprefs_v3: { type: 'PAPER', crsId: supply.id },
      billingaddresses: billingAddresses(supply),
      billingaddress: {},
    }),
    routes: {
      'GET communicationdata': ({ customer }) => contactData(customer, 'legacy'),
      'PUT communicationdata': ({ req, customer }) => changeLegacyContactData(req, customer),
      'PUT communicationsprefs_v3': ({ req, account }) => {
        // A missing crsId means the account of the request; the id of another account is refused.
        const { type, crsId = account.id } = demandBody(req);
        if (crsId !== account.id) throw new Refusal(400, 'ERR_REQUEST');
        return (account.resources.communicationsprefs_v3 = { type: demandChannel(legacyChannels, type), crsId });
      },
      'PUT billingaddress': ({ req, account: { resources } }) => {
        // The route has the singular name, but it changes the list stored under the plural one.
        resources.billingaddresses = changeBillingAddress(req, resources.billingaddresses);
      },
    },
  },
};

/**
 * Returns the matching element of the known list instead of the sent value, which gives the narrow
 * type without a cast. Anything that is not an exact match is refused, also a missing value.
 */
function demandChannel<Channel extends string>(known: readonly Channel[], sent: unknown): Channel {
  const channel = known.find((name) => name === sent);
  if (!channel) throw new Refusal(400, 'ERR_CHANNEL');
  return channel;
}

/** A message or a wish to be called, never both. */
function takeContactRequest({ req, account }: Asked<NxAccount>) {
  const { AccountNumber, Type = '', contractId, Note, PhoneNumber } = demandBody(req);
  // Both the account number and the contract must be those of the account, so a matching contract
  // with a foreign number is refused.
  const own = AccountNumber === account.billingAddressCustomerName.accountId && contractId === account.id;
  // The two Booleans are equal when both texts are filled or both are empty, and either case is
  // refused. A missing Type has become an empty string, which is no known reason.
  if (!own || !contactReasons.includes(Type) || Boolean(Note) === Boolean(PhoneNumber))
    throw new Refusal(400, 'ERR_REQUEST');
  openCase(account, Note ?? `Bitte rufen Sie mich an: ${PhoneNumber}`);
  return { success: true };
}
