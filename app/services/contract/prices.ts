/** The newer platform sends numbers as texts too. */
type Amount = number | string;

export interface WorkingPrice {
  /** A single rate, or the peak and the off-peak register. */
  registerName: 'ANY' | 'HT' | 'NT';
  /** In ct/kWh. */
  workingPriceNetto: Amount;
  workingPriceBrutto: Amount;
}

/** A band of yearly consumption in kWh; the first starts at "0". */
export interface UsageBand {
  usageFrom: string;
  usageUntil: string;
}

export interface TariffTier extends UsageBand {
  workingPrices?: WorkingPrice[];
  /** In € a year. */
  basePriceNetto: Amount;
  basePriceBrutto: Amount;
}

/** A discount. */
export interface FlexBonus {
  identifier: string;
  /** Gross, or the percentage. */
  amount: Amount;
  amountNet?: Amount;
  /** "0": it lasts some months from `validFrom`; "1": until `validUntil`. */
  considerValidFromAndValidUntil?: '0' | '1';
  validFrom?: string;
  validUntil?: string;
  durationFromMonth?: string;
  durationInMonths?: string;
}

/** Only the charge for an intelligent metering system depends on consumption. */
export interface MeterCharge extends Partial<UsageBand> {
  priceType?: string;
  /** In € a year. */
  priceNetto: Amount;
  priceBrutto: Amount;
}

/** The prices of a contract of the newer platform from one day on. */
export interface NxTariff {
  product: string;
  activeFrom: string;
  activeUntil?: string;
  complexPrices?: TariffTier[];
  flexBonus?: FlexBonus[];
  meterCharges?: MeterCharge[];
  /** The rate of the value-added tax: 0.19. */
  energyTax?: number;
  /** The kWh that are billed at least. */
  minimumConsumption?: number;
}

export interface YearlyConsumption {
  value: number;
  unit: string;
}

export interface LegacyPrice {
  priceDescription: string;
  priceType: string;
  minYearCons?: YearlyConsumption;
  /** Absent for an open end. */
  maxYearCons?: YearlyConsumption;
  netPrice: number;
  grossPrice: number;
  currencyUnitPerConsumptionOrTimeUnitDescription: string;
}

/** A price list of the older backend; the newer platform tells only the `meterType` here. */
export interface PriceDetails {
  prices?: LegacyPrice[];
  priceLevelAsOf?: string;
  /** The rate of the value-added tax, as it is shown. */
  mwst?: string;
  /** "MESSFREMD": another operator does the metering. */
  meterType?: 'KME' | 'MME' | 'IMSYS' | 'MESSFREMD';
  /** Of a coming list. */
  validFrom?: string;
}
