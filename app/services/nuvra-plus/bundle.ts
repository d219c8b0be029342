/** What a combined contract earns. */
export interface BonusOption {
  /** A monthly credit, a brake on the cost of using more, or green electricity at no charge. */
  type: 'BUENDEL_BONUS' | 'KOSTEN_BREMSE' | 'OEKO_KOSTENLOS';
  /** Of the cost brake: 10 for a tenth. */
  bonusInPercent?: number;
  /** Of the credit. */
  bonusAmount?: { value: number; currency: string };
}

/** A contract of the account that is combined with somebody else's. */
export interface ContractBundle {
  contractId: string;
  crsId: string;
  bonusOptions: BonusOption[];
}

/** The same on both backends. */
export interface BundleRecord {
  contractBundles: ContractBundle[];
}
