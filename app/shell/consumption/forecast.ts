import type { ConsumptionViewModel } from '../../services/consumption/consumption';

export interface Forecast {
  year: number;
  consumption: number;
  /** What is saved against the year before: below 0 it is more. Nothing without a year before. */
  saved?: number;
}

/** What the tile's header tells: of the forecast, or without one of the last billed year. */
export function forecastOf(years: ConsumptionViewModel[]): Forecast | undefined {
  const last = years.map(({ isPrognosis }) => isPrognosis).lastIndexOf(true);
  const position = last < 0 ? years.length - 1 : last;
  const [before, entry] = [years[position - 1], years[position]];
  return (
    entry && {
      year: entry.year,
      consumption: entry.consumption,
      saved: before && before.consumption - entry.consumption,
    }
  );
}

/** Where the chart stands. A short list that begins with nothing used has none. */
export function chartPlace(years: ConsumptionViewModel[]): 'beside' | 'below' | undefined {
  if (years.length > 2) return 'below';
  return years[0]?.consumption ? 'beside' : undefined;
}
