import type { LoadState } from '../general/cached-load';

/** The energy used in one billed year, or expected for the running one. */
export interface ConsumptionEntry {
  from: string;
  to: string;
  /** "PROGNOSIS", here or as the scenario, marks the forecast. */
  cyclus: string;
  scenario?: string;
  /** In kWh. */
  consumption: number;
}

/** One bar of the chart. */
export interface ConsumptionViewModel {
  /** How it compares to the year before. */
  status: string;
  color: 'turquoise' | 'red';
  /** "2023", or "2022/23". */
  displayYear: string;
  /** In which the period begins. */
  year: number;
  isPrognosis: boolean;
  consumption: number;
}

/** The older backend tells the consumption of each contract by itself. */
export interface ContractConsumption<Entry = ConsumptionEntry> {
  contractId: string;
  consumptions: LoadState<Entry[]>;
}
