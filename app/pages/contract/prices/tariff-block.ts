/*
 * Builds what is shown of one tariff: panes for its working and base prices, its discounts and its
 * meter charges, and the notes below them. Each exported function takes the tariff and the text
 * lookup and keeps no state, so they can be called in any order. A discount is sorted by its
 * identifier: one by an amount becomes a pane and a note, a percentage becomes a note alone. Tiers
 * and meter charges share one helper for naming their bands.
 */
import { formatPercent } from '@angular/common';
import type { BaseContract } from '../../../services/contract/contract';
import type { FlexBonus, NxTariff, TariffTier, UsageBand } from '../../../services/contract/prices';
import { germanDay } from '../../../services/general/dates';
import { germanAmount, readNumber } from '../../../services/general/numbers';
import { recordsOf } from '../../../services/general/usable-data';
import { knownKey, type TextOf, textOfCode } from '../../../services/general/texts';
import { deducted, type PricePane } from './price-pane';
import { getDiscountEndDate } from './tariff-rules';

const perKwh = 'MYCONTRACT.LABEL.CT_KWH';
const perYear = 'MYCONTRACT.LABEL.EUR_YEAR';

/** The discounts by an amount, with their units. They stand among the prices. */
const amountDiscounts = new Map([
  ['ARBEITSPREISRABATT', perKwh],
  ['ARBEITSPREISRABATTHT', perKwh],
  ['ARBEITSPREISRABATTNT', perKwh],
  ['GRUNDPREISRABATT', perYear],
]);

/** These only get a note. Any other kind is not shown. */
const percentageDiscounts = ['GP', 'AP', 'APHT', 'APNT', ''].map((part) => `PROZENTUALERRABATT${part}`);

/**
 * The keys are compared with the price types as they arrive, and their order here is the order of
 * the footnotes.
 */
const meterFootnotes = {
  meter_charge_kme: 'MYCONTRACT.TEXT.KME_ZRB',
  meter_charge_mme: 'MYCONTRACT.TEXT.MME_ZRB',
  meter_charge_ims: 'MYCONTRACT.TEXT.IMSYS_ZRB',
};

/** Working and base prices tier by tier, then the discounts. */
export function pricePanes({ complexPrices, flexBonus }: NxTariff, text: TextOf): PricePane[] {
  // A lone tier is passed without an index, which keeps the band out of its titles and "Range" out
  // of its slots.
  const tiers = recordsOf(complexPrices);
  return [
    ...tiers.flatMap((tier, index) => tierPanes(tier, tiers.length > 1 ? index : undefined, text)),
    ...recordsOf(flexBonus).flatMap((discount, index) => discountPanes(discount, index, text)),
  ];
}

/** `index` is that of one tier among several. */
function tierPanes(tier: TariffTier, index: number | undefined, text: TextOf): PricePane[] {
  const ranged = index !== undefined;
  // Tier limits get two decimals and a point, so "1000" is written as 1000.00. A limit that is no
  // number leaves an empty string.
  const band = ranged ? ` ${bandOf(tier, (kWh) => readNumber(kWh)?.toFixed(2) ?? '', text)}` : '';
  // The first of several tiers has index 0, which is falsy and adds no suffix:
  // PaneWorkingPriceRange-2, then PaneWorkingPriceRange-2-1. A lone tier gives PaneWorkingPrice-2.
  const slot = (name: string, group: number) =>
    `Pane${name}${ranged ? 'Range' : ''}-${group}${index ? `-${index}` : ''}`;

  // Goes through the registers in a fixed order, whatever the order of the data. Only the first
  // price of each register is used, and a register without one adds no pane.
  const workingPanes = (['ANY', 'HT', 'NT'] as const).flatMap((register) => {
    const working = recordsOf(tier.workingPrices).find(({ registerName }) => registerName === register);
    if (!working) return [];
    const name = register === 'ANY' ? '' : register;
    return {
      slot: slot(`WorkingPrice${name}`, 2),
      title: `${text('MYCONTRACT.LABEL.PRICE_WORK')} ${name}`.trim() + band,
      net: germanAmount(working.workingPriceNetto, text(perKwh)),
      gross: germanAmount(working.workingPriceBrutto, text(perKwh)),
    };
  });
  // Made for each tier, even if it has no working price.
  const basePane = {
    slot: slot('BasePrice', 1),
    title: text('MYCONTRACT.LABEL.PRICE_BASE') + band,
    net: germanAmount(tier.basePriceNetto, text(perYear)),
    gross: germanAmount(tier.basePriceBrutto, text(perYear)),
  };
  return [...workingPanes, basePane];
}

function discountPanes({ identifier, amount, amountNet }: FlexBonus, index: number, text: TextOf): PricePane[] {
  // An identifier outside `amountDiscounts` has no unit and ends here, which keeps percentages out
  // of the panes.
  const unit = text(amountDiscounts.get(identifier));
  if (!unit) return [];
  const title = text(`MYCONTRACT.LABEL.${identifier}`);
  // The index counts all discounts, including those without a pane, so a second discount gets
  // Pane1-3 even if the first was left out.
  return [{ slot: `Pane${index}-3`, title, net: deducted(amountNet, unit), gross: deducted(amount, unit) }];
}

export function meterPanes({ meterCharges }: NxTariff, text: TextOf): PricePane[] {
  return recordsOf(meterCharges).flatMap((charge, index) => {
    if (!charge.priceType) return [];
    // Only this kind of charge names its band, with the limit as delivered: "6000" stays 6000,
    // without the decimals that tiers get.
    const band = charge.priceType === 'meter_charge_ims' ? bandOf(charge, (kWh) => kWh ?? '', text) : '';
    // A kind without a text of its own takes the general meter title.
    const kind = `MYCONTRACT.LABEL.${charge.priceType.toUpperCase()}`;
    return {
      slot: `Pane${index}-4`,
      title: text(knownKey(text, kind, 'MYCONTRACT.SUBTITLE.METERS')) + band,
      net: germanAmount(charge.priceNetto, text(perYear)),
      gross: germanAmount(charge.priceBrutto, text(perYear)),
    };
  });
}

/** The first band is named by its end, any other by its start. */
function bandOf({ usageFrom, usageUntil }: Partial<UsageBand>, write: (kWh?: string) => string, text: TextOf): string {
  // Compares with the exact string "0". A band from "0" to "1000" is named by 1000; one from
  // "1000" to "9000" is named by 1000 too, and its upper end is not shown.
  const limit =
    usageFrom === '0'
      ? text('MYCONTRACT.LABEL.PRICE_TO') + write(usageUntil)
      : text('MYCONTRACT.LABEL.PRICE_FROM') + write(usageFrom);
  return limit + text('MYCONTRACT.LABEL.KWH');
}

/** The small print below a tariff's prices. */
export function tariffNotes(
  tariff: NxTariff,
  contract: BaseContract,
  meterType: string | undefined,
  text: TextOf,
): string[] {
  const { energyTax, minimumConsumption } = tariff;
  const { postalCode: validForZipCode, city: validForCity } = contract.deliveryPoint;
  const charged = recordsOf(tariff.meterCharges).map(({ priceType }) => priceType);
  // Walks the footnotes and not the charges, so two charges of one type still give a single note.
  const notes = Object.entries(meterFootnotes).flatMap(([type, key]) => (charged.includes(type) ? text(key) : []));

  if (meterType === 'MESSFREMD') notes.push(text('MYCONTRACT.TEXT.MESSFREMD'));
  notes.push(...recordsOf(tariff.flexBonus).flatMap((discount) => discountNotes(discount, tariff, contract, text)));
  // The rate is a fraction, so 0.19 is written as 19 %. Angular needs the German locale data
  // registered for this, or `formatPercent` throws. Without rate, postal code or city the note is
  // left out.
  if (energyTax && validForZipCode && validForCity) {
    const mwst = formatPercent(energyTax, 'de-DE');
    notes.push(text('MYCONTRACT.TEXT.PURE_STAND_PLAIN', { mwst, validForZipCode, validForCity }));
  }
  notes.push(text('MYCONTRACT.TEXT.PURE_STAND_NOTICE_ZRB'));
  // A minimum of 0 counts as none.
  if (minimumConsumption) {
    const division = textOfCode(text, 'DIVISION', contract.division);
    notes.push(text('MYCONTRACT.TEXT.MINIMUM_CONSUMPTION', { minimumConsumption, division }));
  }
  return notes;
}

function discountNotes(discount: FlexBonus, tariff: NxTariff, contract: BaseContract, text: TextOf): string[] {
  const { identifier, amount } = discount;
  const isPercentageDiscount = percentageDiscounts.includes(identifier);
  if (!isPercentageDiscount && !amountDiscounts.has(identifier)) return [];
  // Undefined when the discount ends with the tariff or the supply; the wording without a date is
  // then chosen below.
  const end = getDiscountEndDate(discount, tariff.activeUntil, contract.supplyEnd);
  // Each pair holds the text key without an end date first, then the one with it.
  const [endless, dated] = isPercentageDiscount
    ? ['PERCENTAGE_DEFAULT', 'PERCENTAGE_DATE']
    : ['DEFAULT', 'DEFAULT_DATE'];
  const values = {
    amount: amount ?? '',
    type: text(`MYCONTRACT.TYPES.${identifier}`),
    date: germanDay(end),
  };
  return [text(`MYCONTRACT.TEXT.DISCOUNT.${end ? dated : endless}`, values)];
}
