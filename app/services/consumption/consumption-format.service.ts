/*
 * Turns the raw consumption entries of an account into the bars of the chart. Each entry is first
 * read into a year with its amount, then forecasts are dropped if their feature is off, the rest
 * is sorted, and finally each bar is compared with the one before it. The older platform's lists
 * pass through the same steps, contract by contract.
 */
import { inject, Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import { FeatureProvider } from '../feature/feature.provider';
import { readDate } from '../general/dates';
import { readNumber } from '../general/numbers';
import { injectTexts } from '../general/texts';
import type { ConsumptionEntry, ConsumptionViewModel, ContractConsumption } from './consumption';

/**
 * A bar before it is compared; status and colour need its neighbour and come last.
 */
type Year = Omit<ConsumptionViewModel, 'status' | 'color'>;

/** Makes the bars of the consumption chart. */
@Injectable({ providedIn: 'root' })
export class ConsumptionFormatService {
  private readonly featureProvider = inject(FeatureProvider);
  private readonly text = injectTexts();

  /** The earliest year first. */
  createConsumptionDashboardModel(entries: ConsumptionEntry[], type: AccountType = 'NX'): ConsumptionViewModel[] {
    const withPrognosis = this.featureProvider.features[`showConsumptionPrognosis${type}`];
    // The comparison must come after filtering and sorting, so that a hidden forecast is never the
    // base of another bar.
    const years = entries
      .flatMap((entry) => this.yearOf(entry) ?? [])
      .filter(({ isPrognosis }) => withPrognosis || !isPrognosis)
      .sort((one, other) => one.year - other.year);
    // The neighbour is the bar before, not the calendar year before: if 2022 is missing, 2023 is
    // compared with 2021.
    return years.map((year, place) => ({ ...year, ...this.trend(year, years[place - 1]) }));
  }

  createConsumptionDashboardModelLegacy(list: ContractConsumption[]): ContractConsumption<ConsumptionViewModel>[] {
    return list.map(({ contractId, consumptions }) => ({
      contractId,
      consumptions: { ...consumptions, data: this.createConsumptionDashboardModel(consumptions.data, 'Legacy') },
    }));
  }

  /** An entry that does not say when or how much has no bar. */
  private yearOf(entry: ConsumptionEntry): Year | undefined {
    const year = readDate(entry.from)?.getFullYear();
    const consumption = readNumber(entry.consumption);
    // Compared with undefined, so that an amount of 0 is not taken for a missing one.
    if (year === undefined || consumption === undefined) return undefined;
    // Without a readable end the period counts as lying within its first year.
    const lastYear = readDate(entry.to)?.getFullYear() ?? year;
    // A period from July 2022 to June 2023 hands 2022 and 23 to the text.
    const displayYear =
      lastYear === year
        ? String(year)
        : this.text('DASHBOARD.CONSUMPTION.DIFFERENT_YEAR', { date1: year, date2: lastYear % 100 });
    return { displayYear, year, consumption, isPrognosis: [entry.cyclus, entry.scenario].includes('PROGNOSIS') };
  }

  private trend({ consumption }: Year, before?: Year): Pick<ConsumptionViewModel, 'status' | 'color'> {
    if (!before) return { status: this.text('DASHBOARD.CONSUMPTION.STATUS_BASE'), color: 'turquoise' };
    // 3000 kWh after 2800 is an increase and turns red.
    return consumption > before.consumption
      ? { status: this.text('DASHBOARD.CONSUMPTION.STATUS_INCREASE'), color: 'red' }
      : { status: this.text('DASHBOARD.CONSUMPTION.STATUS_DECREASE'), color: 'turquoise' };
  }
}
