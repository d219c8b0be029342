import type { ThgConfig, ThgParameter } from '../../services/config-providers/thg.provider';
import type { BankAccountV2, LegacyBankAccounts } from '../../services/contract-data/bank-account';
import type { AccountType } from '../../services/contract/contract-account';
import type { CommunicationPrefs } from '../../services/customerdata/communication-data';
import { isStringValid } from '../../services/general/usable-data';
import { channelOf } from '../../services/customerdata/channel-rules';

export type ThgParameters = Partial<Record<ThgParameter, string>>;

export interface BankdataCheck {
  bankdataSet: boolean;
  /** Older backend: the customer may not change the account. */
  changeRestricted?: boolean;
}

export interface ThgCheckResult {
  thgIsPossible: boolean;
  /** The sheet that mends the first thing that is missing. */
  modalToShow?: 'oko' | 'bankdata';
  checkFailed?: 'both' | 'oko' | 'bankdata';
  bankdata?: BankdataCheck;
}

export const nxBankdata = (accounts: BankAccountV2[]): BankdataCheck => ({
  bankdataSet: Boolean(accounts.find(({ direction }) => direction === 'out')?.iban),
});

export const legacyBankdata = ({ b2c }: LegacyBankAccounts = {}): BankdataCheck => ({
  bankdataSet: Boolean(b2c?.iban) && b2c?.mandateStatus === '1',
  changeRestricted: b2c?.changeRestricted === true,
});

/** Whether the customer has agreed to delivery online. An account without a channel has not. */
export function hasConsent(prefs: CommunicationPrefs | undefined, type: AccountType): boolean {
  const channel = channelOf(prefs, type);
  return type === 'NX' ? channel === 'EMAIL' : channel !== undefined && channel !== 'PAPER';
}

export function verdictOf(
  { checkOko, checkBankdata }: Pick<ThgConfig, 'checkOko' | 'checkBankdata'>,
  bankdata: BankdataCheck,
  consent: boolean,
): ThgCheckResult {
  const lacksBankdata = checkBankdata && !bankdata.bankdataSet;
  if (checkOko && !consent)
    return { thgIsPossible: false, modalToShow: 'oko', checkFailed: lacksBankdata ? 'both' : 'oko', bankdata };
  if (lacksBankdata) return { thgIsPossible: false, modalToShow: 'bankdata', checkFailed: 'bankdata', bankdata };
  return { thgIsPossible: true };
}

/** Whether a sheet mends what is missing: the older backend may keep its customers from changing their account. */
export const isMendable = ({ modalToShow, bankdata }: ThgCheckResult): boolean =>
  modalToShow === 'oko' || (modalToShow === 'bankdata' && !bankdata?.changeRestricted);

/** The text key for what is missing. Only the older backend needs one IBAN for both purposes. */
export function hintOf(checkFailed: NonNullable<ThgCheckResult['checkFailed']>, type: AccountType | undefined): string {
  if (checkFailed === 'oko') return 'THG.HINT_OKO';
  const key = checkFailed === 'both' ? 'THG.HINT_BOTH' : 'THG.HINT_IBAN';
  return type === 'Legacy' ? key : `${key}_DEFAULT`;
}

const order: ThgParameter[] = ['lastname', 'firstname', 'campaign', 'email'];

export const thgParametersToPass = (candidates: ThgParameters, flags: ThgConfig['passParamaters']): ThgParameters =>
  Object.fromEntries(
    order.filter((name) => flags[name] && isStringValid(candidates[name])).map((name) => [name, candidates[name]]),
  );
