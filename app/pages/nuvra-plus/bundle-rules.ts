import type { Advantage, BonusOptionInfo } from '../../services/config-providers/nuvra-plus.provider';
import type { AccountType, DeliveryPoint } from '../../services/contract/contract-account';
import { germanAmount, germanNumber } from '../../services/general/numbers';
import type { TextOf } from '../../services/general/texts';
import type { BonusOption, ContractBundle } from '../../services/nuvra-plus/bundle';
import {
  type BillingPlan,
  type BillingPlanContractInfo,
  contractInfoOf,
} from '../../services/prepayments/billing-plan';

/** A combined contract, with what its billing plan tells of it. */
export interface BundledContract extends BillingPlanContractInfo {
  bonusOptions: BonusOption[];
}

/** A line with an info icon. Without `info` its sheet tells of the programme's offers. */
export interface BundleLine {
  text: string;
  info?: BonusOptionInfo | Advantage;
}

/** One for each billing plan of a combined contract. The newer platform writes an id now as a number, now as a text. */
export function bundledContractsOf(
  bundles: ContractBundle[],
  plans: BillingPlan[],
  type: AccountType | undefined,
): BundledContract[] {
  const idOf = ({ contractId }: { contractId: string }) => (type === 'NX' ? String(contractId) : contractId);
  const contracts = plans.flatMap((plan) => contractInfoOf(plan) ?? []);
  return bundles.flatMap((bundle) =>
    contracts
      .filter((contract) => idOf(contract) === idOf(bundle))
      .map((contract) => ({ ...contract, contractId: bundle.crsId, bonusOptions: bundle.bonusOptions })),
  );
}

/** "45,00€" */
export function prepaymentOf({ deductionAmount, currency }: BillingPlanContractInfo, text: TextOf): string {
  const amount = germanNumber(deductionAmount, '1.2-2');
  return amount && amount + text(currency);
}

/** "Lindenallee 12, 14467 Potsdam" */
export const addressOf = (point: DeliveryPoint | undefined): string =>
  [
    [point?.street, point?.houseNumber],
    [point?.postalCode, point?.city],
  ]
    .map((part) => part.filter(Boolean).join(' '))
    .filter(Boolean)
    .join(', ');

/** What a combined contract earns. An option that the content doesn't explain is left out. */
export function bonusLines(options: BonusOption[], infos: BonusOptionInfo[], text: TextOf): BundleLine[] {
  const lines = options.flatMap((option) => {
    const amount = amountOf(option, text);
    if (amount === undefined) return [];
    const line = `${amount} ${text(`NUVRAPLUS.${option.type}`)}`.trim();
    return infos.filter((info) => info.option === option.type).map((info) => ({ text: line, info }));
  });
  return [...lines, { text: text('NUVRAPLUS.NUVRA_PLUS_OFFERS') }];
}

/** Only the credit and the cost brake have one, and a line. */
function amountOf({ type, bonusAmount, bonusInPercent }: BonusOption, text: TextOf): string | undefined {
  if (type === 'BUENDEL_BONUS') return germanAmount(bonusAmount?.value, text(bonusAmount?.currency));
  if (type !== 'KOSTEN_BREMSE') return undefined;
  const share = germanNumber(bonusInPercent, '1.0-0');
  return share && `${share}\u00a0%`;
}

/** What the programme would bring a customer of this backend. */
export const advantageLines = (advantages: Advantage[], type: AccountType | undefined, text: TextOf): BundleLine[] =>
  advantages
    .filter(({ customerType }) => customerType === 'BOTH' || customerType === type?.toUpperCase())
    .map((info) => ({ text: text(info.title), info }));
