import { addDays, addMonths, isBefore, isValid } from 'date-fns';
import type { PricesOptions } from '../../../services/config-providers/prices.provider';
import type { FlexBonus, NxTariff } from '../../../services/contract/prices';
import { readDate } from '../../../services/general/dates';

/** A discount that is valid until this day has no end. */
export const ENDLESS_DATE = '9999-12-31';

/** The tariff that started last, then those that start soon enough to be announced. */
export function getTariff(tariffs: NxTariff[], options: PricesOptions, now = new Date()): NxTariff[] {
  const days = options.displayOptions?.NX?.showFuturePrices ? (options.priceChangePeriods?.NX ?? 0) : 0;
  const startsBefore = ({ activeFrom }: NxTariff, time: Date) => isBefore(readDate(activeFrom) ?? time, time);
  let current: NxTariff | undefined;
  const coming: NxTariff[] = [];
  for (const tariff of tariffs) {
    if (startsBefore(tariff, now)) {
      if (!current || current.activeFrom < tariff.activeFrom) current = tariff;
    } else if (startsBefore(tariff, addDays(now, days))) coming.push(tariff);
  }
  return current ? [current, ...coming] : coming;
}

/** Nothing for a discount that lasts as long as the tariff or the supply does. */
export function getDiscountEndDate(discount: FlexBonus, activeUntil?: string, supplyEnd?: string): Date | undefined {
  const end = statedEnd(discount);
  if (!end || !isValid(end)) return undefined;
  return [activeUntil, supplyEnd].some((other) => readDate(other)?.getTime() === end.getTime()) ? undefined : end;
}

function statedEnd(discount: FlexBonus): Date | undefined {
  const { considerValidFromAndValidUntil: byDate, validFrom, validUntil } = discount;
  if (byDate === '1') return validUntil === ENDLESS_DATE ? undefined : readDate(validUntil);
  const start = readDate(validFrom);
  const months =
    Number.parseInt(discount.durationInMonths ?? '') + Number.parseInt(discount.durationFromMonth ?? '') - 1;
  return byDate === '0' && start && months > 0 ? addMonths(start, months) : undefined;
}
