import { type Division, readingDay, type Supply } from './supply';

// An account's figures agree in all areas: readings give the consumption, that and the prices give the invoices,
// those the prepayment.

export const vatPercent = 19;

/** With tax: cents for a kWh, euros for a year. */
export const prices: Record<Division, { workingPrice: number; basePrice: number }> = {
  POWER: { workingPrice: 32.13, basePrice: 142.8 },
  GAS: { workingPrice: 10.71, basePrice: 171.36 },
};

/** Gas is counted in cubic metres and billed in kWh. */
const kWhPerUnit: Record<Division, number> = { POWER: 1, GAS: 10.3 };

/** The kWh that are assumed for a year until one has been measured. */
const usualConsumption: Record<Division, number> = { POWER: 2500, GAS: 14000 };

export const roundToCents = (euros: number): number => Math.round(euros * 100) / 100;

export const withoutVat = (gross: number): number => roundToCents((gross * 100) / (100 + vatPercent));

export function yearlyCost(division: Division, kWh: number): number {
  const { workingPrice, basePrice } = prices[division];
  return roundToCents((kWh * workingPrice) / 100 + basePrice);
}

const monthlyShare = (division: Division, kWh: number) => Math.ceil(yearlyCost(division, kWh) / 12);

/** The time between two readings, as its invoice tells it. Amounts are euros. */
export interface BilledYear {
  from: string;
  to: string;
  /** In kWh. */
  consumption: number;
  cost: number;
  /** The cost less the twelve prepayments: below 0 the customer gets money back. */
  balance: number;
}

/** Newest first. */
export function billedYears(supply: Supply): BilledYear[] {
  const { division, readings } = supply;
  const used = readings.slice(1).map((start, year) => Math.round((readings[year]! - start) * kWhPerUnit[division]));
  return used.map((consumption, year) => {
    const cost = yearlyCost(division, consumption);
    const expected = used[year + 1] ?? Math.round(consumption / 500) * 500;
    return {
      from: readingDay(supply, year + 1, 1),
      to: readingDay(supply, year),
      consumption,
      cost,
      balance: roundToCents(cost - 12 * monthlyShare(division, expected)),
    };
  });
}

const lastConsumption = (supply: Supply) => billedYears(supply)[0]?.consumption ?? usualConsumption[supply.division];

/** The whole euros a month that the last invoice has set. */
export const prepayment = (supply: Supply): number => monthlyShare(supply.division, lastConsumption(supply));

/** The kWh expected for the running year: a little more than in the last, so that there is something to recommend. */
export const expectedConsumption = (supply: Supply): number => Math.round(lastConsumption(supply) * 1.08);
