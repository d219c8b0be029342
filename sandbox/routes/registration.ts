import { Router } from 'express';
import { legacyAccount, nxAccount } from '../customers/account';
import type { Customer } from '../customers/customer';
import { demandBody, demandContentType, demandRequestId, Refusal } from '../refusal';
import type { Supply } from '../supply';
import { bearerOf } from '../tokens';
import type { World } from '../world';

/**
 * Adds a further contract to a sign-in. Every number of the right form that nobody holds yet is a garage's supply at
 * the customer's own address: it takes their name and the postcode of one of their accounts.
 */
export function registration(world: World): Router {
  const router = Router();
  router.use(demandRequestId);

  router.post('/uat/api/customers/second-registration', (req, res) => {
    demandContentType(req);
    const customer = bearerOf(world, req);
    const { contractId = '', firstName, lastName, zipCode } = demandBody(req);
    if (!/^(4\d{8}|2[3478]\d{10})$/.test(contractId)) throw new Refusal(400, 'ERR_REQUEST');
    if (Object.values(world.customers).some((any) => suppliesOf(any).some(({ id }) => id === contractId)))
      throw new Refusal(409, 'ERR_ALREADY_REGISTERED');
    const { person } = customer;
    const home = suppliesOf(customer).find(({ address }) => address.postalCode === zipCode);
    if (!home || firstName?.trim() !== person.firstName || lastName?.trim() !== person.lastName)
      throw new Refusal(403, 'ERR_NO_MATCH');

    const supply: Supply = {
      ...home,
      id: contractId,
      division: 'POWER',
      productName: 'Nuvra Strom Garage',
      meter: `1ESM${contractId}`,
      readings: [1320, 905, 470],
    };
    // the number decides only for a customer whom both backends know: a session asks no other
    const { nx, legacy } = customer;
    if (nx && (!legacy || contractId.startsWith('4'))) nx.push(nxAccount(supply));
    else legacy?.push(legacyAccount(supply));
    res.status(201).end();
  });

  return router;
}

const suppliesOf = ({ nx = [], legacy = [] }: Customer) => [...nx, ...legacy].map(({ supply }) => supply);
