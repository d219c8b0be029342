/*
 * Keeps the bank accounts from which a customer pays and to which credit is returned, in the
 * differing forms of the two backends. The first IBAN is derived from the supply, and the bank's
 * name is looked up from the IBAN by bankOf. The PUT routes check all that was sent before they
 * replace the stored accounts, so a refused request changes nothing. The newer backend tells the
 * accounts apart by direction, the older by the keys c2b and b2c.
 */
import { bankOf, germanIban } from '../../banks';
import { demandBody, Refusal } from '../../refusal';
import type { Supply } from '../../supply';
import type { Area } from '../area';

interface NxBankAccount {
  iban: string;
  bank: string;
  directDebit: boolean;
  direction: 'in' | 'out';
  alternativeAccountHolder: string;
}

interface LegacyBankAccount {
  holder: string;
  iban: string;
  bankName: string;
  bic: string;
  changeRestricted: boolean;
  mandateStatus: string;
}

type Purpose = 'b2c' | 'c2b';

export interface NxBankResources {
  bankaccountsV2: NxBankAccount[];
}

export interface LegacyBankResources {
  bankaccounts: Partial<Record<Purpose, LegacyBankAccount>>;
}

/** At first one account serves both purposes. A change leaves the purpose that it doesn't name as it was. */
export const bankAccounts: Area<NxBankResources, LegacyBankResources> = {
  nx: {
    resources(supply) {
      const iban = ibanOf(supply);
      const account = { iban, bank: bankOf(iban).bankname, alternativeAccountHolder: holderOf(supply) };
      return {
        bankaccountsV2: [
          { ...account, directDebit: true, direction: 'in' },
          { ...account, directDebit: false, direction: 'out' },
        ],
      };
    },
    routes: {
      'PUT bankaccountsV2': ({ req, account: { resources } }) => {
        const sent: unknown = req.body;
        if (!Array.isArray(sent) || sent.length === 0) throw new Refusal(400, 'ERR_BODY');
        // What was sent stands before what is stored, so the search below finds the new account
        // first. If just 'out' is sent, 'in' is taken from the stored ones.
        const all = [...sent.map(demandNxAccount), ...(resources.bankaccountsV2 ?? [])];
        // The result has at most one account per direction, 'in' first. Of two sent for the same
        // direction the first wins, and a direction without an account is dropped.
        resources.bankaccountsV2 = ['in', 'out'].flatMap((way) => all.find(({ direction }) => direction === way) ?? []);
      },
    },
  },
  legacy: {
    resources: (supply) => ({
      bankaccounts: { c2b: legacyAccountOf(supply, ibanOf(supply)), b2c: legacyAccountOf(supply, ibanOf(supply)) },
    }),
    routes: {
      'PUT bankaccounts': ({ req, account }) => {
        const { bankaccounts } = account.resources;
        const sent = Object.entries(demandBody(req)) as [Purpose, { iban?: unknown } | null][];
        // An empty body and an unknown purpose are refused alike, for the keys become properties
        // of the stored object.
        if (sent.length === 0 || sent.some(([purpose]) => !['b2c', 'c2b'].includes(purpose)))
          throw new Refusal(400, 'ERR_BODY');
        // A restriction counts just for the purposes named in the request, whereas a migrated
        // account refuses them all.
        if (account.migratedThereforeReadOnly || sent.some(([purpose]) => bankaccounts?.[purpose]?.changeRestricted))
          throw new Refusal(403, 'ERR_CHANGE_RESTRICTED');
        const changed = sent.map(
          ([purpose, entry]) => [purpose, legacyAccountOf(account.supply, entry?.iban)] as const,
        );
        account.resources.bankaccounts = { ...bankaccounts, ...Object.fromEntries(changed) };
      },
    },
  },
};

/**
 * Postal code and '500' together give the eight digits of a German bank code, which never starts
 * with 0: '01067' becomes '81067500'. The end of the supply's id serves as account number.
 */
const ibanOf = ({ id, address }: Supply) => germanIban(`${address.postalCode.replace(/^0/, '8')}500`, id.slice(-10));

const holderOf = ({ holder }: Supply) =>
  'companyName' in holder ? holder.companyName : `${holder.firstName} ${holder.lastName}`;

/** Customers write an IBAN in groups; the backends keep it in one piece. */
const withoutBlanks = (iban: unknown) => (typeof iban === 'string' ? iban.replace(/\s/g, '') : '');

/**
 * The holder comes from the supply and not from the request. An IBAN that is no string reaches
 * bankOf as an empty one.
 */
function legacyAccountOf(supply: Supply, typed: unknown): LegacyBankAccount {
  const iban = withoutBlanks(typed);
  const { bankname, bic } = bankOf(iban);
  return { holder: holderOf(supply), iban, bankName: bankname, bic, changeRestricted: false, mandateStatus: '1' };
}

function demandNxAccount(sent: Partial<NxBankAccount> | null): NxBankAccount {
  const { bank, directDebit, direction, alternativeAccountHolder } = sent ?? {};
  // The direction must fit the debit flag: true goes with 'in', false with 'out'. A bank name is
  // demanded, yet the stored one comes from bankOf.
  if (!bank || !alternativeAccountHolder || directDebit === undefined || direction !== (directDebit ? 'in' : 'out'))
    throw new Refusal(400, 'ERR_BODY');
  const iban = withoutBlanks(sent?.iban);
  return { iban, bank: bankOf(iban).bankname, directDebit, direction, alternativeAccountHolder };
}
