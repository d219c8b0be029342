import type { ErrorModalOptions } from '../modal/modal-options';

/** Why the newer platform lists no account, by its code: the keys of these texts do not have it. */
const reasons: Record<string, string> = {
  ERR_ZLC_CONTRACT_NO_CONTRACTS: 'ERROR.BACKEND_API_CALL_FAILURE',
  ERR_ZLC_CONTRACT_ALL_CONTRACTS_CANCELLED: 'ERROR.ALL_CONTRACTS_CANCELLED',
  ERR_ZLC_CONTRACT_ONLY_PENDING_CONTRACTS: 'ERROR.ONLY_PENDING_CONTRACTS',
};

/** Whether a refusal with this code is the last word on the customer's accounts. */
export const explainsMissingAccount = (code = ''): boolean => Object.hasOwn(reasons, code);

/** Tells a customer that there is no account to show, and why if the code is known. */
export function noAccountSheet(code = ''): ErrorModalOptions {
  const reason = reasons[code] ?? 'ERR_NO_BUSINESS_PARTNER_AVAILABLE';
  return { title: `${reason}.TITLE`, subTitle: `${reason}.TEXT`, description: ' ', withContact: false };
}
