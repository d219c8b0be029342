import type { BaseContract } from '../../../services/contract/contract';
import type { LegacyPrice, PriceDetails, YearlyConsumption } from '../../../services/contract/prices';
import { calculateDiffernceInDays } from '../../../services/general/dates';
import { germanAmount, germanNumber } from '../../../services/general/numbers';
import { recordsOf } from '../../../services/general/usable-data';
import type { TextOf } from '../../../services/general/texts';
import type { PricePane } from './price-pane';

type PriceLists = Pick<BaseContract, 'priceDetails' | 'futurePriceDetails'>;

const meterPriceTypes = ['4_GP_GP3', '4_GP_MSP', '4_GP_MSB'];

/** Upper tiers with an open end are left out until the customer asks for more. */
export function legacyPanes({ prices }: PriceDetails, showMorePrices: boolean, text: TextOf): PricePane[] {
  return recordsOf(prices).flatMap((entry, index) => {
    if (!showMorePrices && !entry.maxYearCons && entry.minYearCons?.value) return [];
    const unit = text(entry.currencyUnitPerConsumptionOrTimeUnitDescription);
    const amounts = { net: germanAmount(entry.netPrice, unit), gross: germanAmount(entry.grossPrice, unit) };
    return [{ slot: `Pane${index}-1`, title: titleOf(entry, text), ...amounts }];
  });
}

function titleOf({ priceDescription, minYearCons, maxYearCons }: LegacyPrice, text: TextOf): string {
  const limit = (key: string, { value, unit }: YearlyConsumption) => `${text(key)}${germanNumber(value)} ${text(unit)}`;
  const from = minYearCons?.value && limit('MYCONTRACT.LABEL.PRICE_FROM', minYearCons);
  const to = maxYearCons && limit('MYCONTRACT.LABEL.PRICE_TO', maxYearCons);
  return [priceDescription, from, to].filter(Boolean).join(' ');
}

/** The present list decides, for the coming one too. */
export const hasTiers = ({ priceDetails }: PriceLists): boolean =>
  recordsOf(priceDetails.prices).some(({ maxYearCons }) => maxYearCons);

/** Whether the present or the coming list has a price for the meter. */
export function checkPriceType({ priceDetails, futurePriceDetails }: PriceLists): boolean {
  if (!priceDetails.prices) return false;
  const all = [...recordsOf(priceDetails.prices), ...recordsOf(futurePriceDetails.prices)];
  return all.some(({ priceType }) => meterPriceTypes.includes(priceType));
}

/** The text key of what is said about the meter, if anything. */
export function meterNote(contract: PriceLists, { meterType }: PriceDetails): string | undefined {
  const priced = ['KME', 'MME', 'IMSYS'].includes(meterType ?? '') && checkPriceType(contract);
  return priced || meterType === 'MESSFREMD' ? `MYCONTRACT.TEXT.${meterType}` : undefined;
}

/** Whether a coming list takes effect within so many days, or has already. */
export const checkIfFuturePricesShouldBeShown = (
  { prices, validFrom }: PriceDetails,
  days: number,
  now = new Date(),
): boolean => Boolean(prices && validFrom && calculateDiffernceInDays(now, new Date(validFrom)) <= days);
