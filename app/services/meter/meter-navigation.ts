/** What another screen asks of the meter page. */
export interface MeterNavigationState {
  /** The reading to open, by its place in the whole history … */
  totalIndex?: number;
  /** … and among the readings of its meter. */
  expandAccordion?: number;
  accordionSerial?: string;
  /** The customer has come from the prepayment check, and wants to go back there. */
  isBillingplanCheck?: boolean;
}
