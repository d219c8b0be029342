import { day } from '../../day';
import { prices, roundToCents, vatPercent, withoutVat } from '../../figures';
import { readingDay, type Supply, supplyStart } from '../../supply';

// The parts of a price add up to the figures that the invoices are made with.

/** With tax: euros a year for a modern electricity meter, which the base price leaves out. */
const metering = 20;
/** With tax: the cents that a kWh of electricity costs less on the newer platform. */
const discount = 1.19;
/** Gas is cheaper from so many kWh a year on, which nobody here uses. */
const largeConsumption = 100_000;
const largeShare = 0.9;
/** What the next change does to the price of a kWh. */
const rise = 1.04;

export interface Tariff {
  product: string;
  activeFrom: string;
  activeUntil: string;
  energyTax: number;
  minimumConsumption?: number;
  complexPrices: ReturnType<typeof tier>[];
  flexBonus: {
    identifier: string;
    amount: number;
    amountNet?: number;
    considerValidFromAndValidUntil: '0' | '1';
    validFrom?: string;
    validUntil?: string;
    durationFromMonth?: string;
    durationInMonths?: string;
  }[];
  meterCharges: ReturnType<typeof meterCharge>[];
}

export interface PriceList {
  meterType?: 'KME' | 'MME' | 'IMSYS' | 'MESSFREMD';
  prices?: ReturnType<typeof legacyPrice>[];
  priceLevelAsOf?: string;
  mwst?: string;
  validFrom?: string;
}

const endOf = ({ end = '9999-12-31' }: Supply) => end;

/** Only the prices of electricity are guaranteed, and that while the contract lasts. */
export const priceGuarantee = (supply: Supply): string | undefined =>
  supply.division === 'POWER' ? [readingDay(supply, -1), endOf(supply)].sort()[0] : undefined;

const nextChange = (supply: Supply, daysLater = 0) =>
  priceGuarantee(supply) ? readingDay(supply, -1, 1 + daysLater) : day(30 + daysLater);

/** `registers` holds the gross cents by register. */
export const tier = (from: number, until: number, registers: Record<string, number>, basePrice: number) => ({
  usageFrom: `${from}`,
  usageUntil: `${until}`,
  workingPrices: Object.entries(registers).map(([registerName, gross]) => ({
    registerName,
    workingPriceNetto: withoutVat(gross),
    workingPriceBrutto: roundToCents(gross),
  })),
  basePriceNetto: withoutVat(basePrice),
  basePriceBrutto: roundToCents(basePrice),
});

export const meterCharge = (kind: 'kme' | 'mme' | 'ims', gross: number, from = 0, until = 0) => ({
  priceType: `meter_charge_${kind}`,
  usageFrom: `${from}`,
  usageUntil: `${until}`,
  priceNetto: withoutVat(gross),
  priceBrutto: gross,
});

const endsBeforeChange = (supply: Supply) => endOf(supply) < nextChange(supply);

/** The present tariff and the next, if the contract lasts until then. */
export function tariffs(supply: Supply): Tariff[] {
  const [start, end] = [supplyStart(supply), endOf(supply)];
  if (endsBeforeChange(supply)) return [tariff(supply, 1, start, end)];
  return [tariff(supply, 1, start, nextChange(supply, -1)), tariff(supply, rise, nextChange(supply), end)];
}

function tariff({ division, productName }: Supply, factor: number, activeFrom: string, activeUntil: string): Tariff {
  const { basePrice } = prices[division];
  const workingPrice = prices[division].workingPrice * factor;
  const common = { product: productName, activeFrom, activeUntil, energyTax: vatPercent / 100 };
  if (division === 'GAS') {
    const complexPrices = [
      tier(0, largeConsumption, { ANY: workingPrice }, basePrice),
      tier(largeConsumption, 1_500_000, { ANY: workingPrice * largeShare }, basePrice * 2),
    ];
    return { ...common, complexPrices, flexBonus: [], meterCharges: [] };
  }
  return {
    ...common,
    complexPrices: [tier(0, 100_000, { ANY: workingPrice + discount }, basePrice - metering)],
    flexBonus: [
      {
        identifier: 'ARBEITSPREISRABATT',
        amount: discount,
        amountNet: withoutVat(discount),
        considerValidFromAndValidUntil: '1',
        validUntil: '9999-12-31',
      },
    ],
    meterCharges: [meterCharge('mme', metering)],
  };
}

const legacyPrice = (description: string, type: string, gross: number, unit: string, from = 0, until?: number) => ({
  priceDescription: description,
  priceType: type,
  minYearCons: { value: from, unit: 'KWH' },
  maxYearCons: until === undefined ? undefined : { value: until, unit: 'KWH' },
  netPrice: withoutVat(gross),
  grossPrice: roundToCents(gross),
  currencyUnitPerConsumptionOrTimeUnitDescription: unit,
});

export const priceLists = (supply: Supply): { priceDetails: PriceList; futurePriceDetails?: PriceList } => ({
  priceDetails: { ...priceList(supply, 1), priceLevelAsOf: supplyStart(supply) },
  futurePriceDetails: endsBeforeChange(supply)
    ? undefined
    : { ...priceList(supply, rise), priceLevelAsOf: nextChange(supply), validFrom: nextChange(supply) },
});

function priceList({ division }: Supply, factor: number): PriceList {
  const { basePrice } = prices[division];
  const workingPrice = prices[division].workingPrice * factor;
  const mwst = `${vatPercent} %`;
  if (division === 'GAS') {
    const list = [
      legacyPrice('Arbeitspreis', '1_AP', workingPrice, 'ct/kWh', 0, largeConsumption),
      legacyPrice('Arbeitspreis', '1_AP', workingPrice * largeShare, 'ct/kWh', largeConsumption + 1),
      legacyPrice('Grundpreis', '4_GP', basePrice, '€/Jahr'),
    ];
    return { mwst, prices: list };
  }
  const list = [
    legacyPrice('Arbeitspreis', '1_AP', workingPrice, 'ct/kWh'),
    legacyPrice('Grundpreis', '4_GP', basePrice - metering, '€/Jahr'),
    legacyPrice('Messstellenbetrieb', '4_GP_MSB', metering, '€/Jahr'),
  ];
  return { mwst, meterType: 'MME', prices: list };
}
