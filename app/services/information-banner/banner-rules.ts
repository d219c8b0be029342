/*
 * Decides, rule by rule, which banner a screen should show. Each rule takes the same `Situation`
 * and gives either the banner's content or undefined when it doesn't apply; it loads nothing and
 * keeps no state, so the caller sets the order among the rules. Within a rule the order of the
 * checks matters too, since the first one that fits returns. Rules that depend on readings stay
 * silent until the loads they need have succeeded.
 */
import { differenceInCalendarDays } from 'date-fns';
import { type NxContractList, withId } from '../contract/contract';
import { type AccountType, backendSegment, type ContractAccount } from '../contract/contract-account';
import type { FeatureFlags } from '../feature/feature-flags';
import type { LoadState } from '../general/cached-load';
import { formateDateToDisplay, germanDay, toDate, willBeTerminatedInTwoMonths } from '../general/dates';
import type { TextOf } from '../general/texts';
import type { Meter, MeterHistoryEntry } from '../meter/meter';
import type { BannerMapping, InformationBanner } from './information-banner';

/** All that decides about the banner of the current screen. */
export interface Situation {
  /** The address that was asked for. */
  url: string;
  type?: AccountType;
  account?: ContractAccount;
  meters: LoadState<Meter[]>;
  history: LoadState<MeterHistoryEntry[]>;
  /** Newer platform. */
  contracts: LoadState<NxContractList>;
  features: Partial<FeatureFlags>;
}

/** What a rule wants to show, if it applies. */
type Found = Omit<InformationBanner, 'show'> | undefined;

/**
 * Counts changes of the calendar day, not spans of 24 hours: yesterday evening is 1, today is 0,
 * and a day to come is negative.
 */
export const daysSince = (time: string): number => differenceInCalendarDays(new Date(), toDate(time));

/** The account has moved to the newer platform; what is left here is its past. */
export function migrationBanner({ type, account, features }: Situation): Found {
  const migrated = type === 'Legacy' && account?.migratedThereforeReadOnly === true;
  // This flag must be explicitly true, so a missing setting shows no banner.
  return migrated && features.showMigrationBanner === true ? { text: 'HISTORIC_DATA_NOTE' } : undefined;
}

const hasText = ({ header, text, htmlText }: InformationBanner) => Boolean(header || text || htmlText);

/** The first banner that the supplier has set for this page and this kind of energy. */
export function mappedBanner(mapping: BannerMapping[], { url, type, account, contracts }: Situation): Found {
  // False for an account of the older backend and undefined when no contract has the account's id;
  // both fall back to the account's own energy types.
  const contract = type === 'NX' && contracts.data.items.find(withId(account?.id));
  const energyTypes = contract ? [contract.energyType] : (account?.energytypes ?? []);
  // No list, an empty one or "ALL" means everybody. A contract may come without an energy type,
  // hence the check of `energy` before it is looked up.
  const isMeantForAccount = ({ showForEnergyTypes: types }: InformationBanner) =>
    !types?.length || types.includes('ALL') || energyTypes.some((energy) => energy && types.includes(energy));
  // The mapping can come from a remote setting, so entries may be null or incomplete. The order
  // guards the later steps: a banner without any text is passed over before its path is read.
  return mapping.find(
    (entry) =>
      entry?.banner?.show === true &&
      hasText(entry.banner) &&
      url.includes(entry.path) &&
      isMeantForAccount(entry.banner),
  )?.banner;
}

/** Why the right prepayment can't be worked out, or not well. */
export function prepaymentBanner(situation: Situation, text: TextOf): Found {
  const { url, type, account, meters, history, contracts, features } = situation;
  if (!type || account?.deliveryStatus !== 'IN_DELIVERY' || !url.includes('/prepayments')) return undefined;
  // The flag's name is built from the account type, such as `showAbschlagsCheckNX`. Only an
  // explicit false switches the check off; a missing flag leaves it on.
  if (features[`showAbschlagsCheck${type}`] === false) return undefined;
  const supplyEnd = contracts.data.items[0]?.supplyEnd;
  // A true answer means that the end is far enough away: 31 days ahead silences the check, three
  // months ahead doesn't.
  if (supplyEnd && !willBeTerminatedInTwoMonths(supplyEnd)) return undefined;
  // A list still loading looks empty, which would otherwise be taken for a missing reading.
  if (meters.status !== 'SUCCESS' || history.status !== 'SUCCESS') return undefined;

  const [meter] = meters.data;
  const [reading] = history.data;
  const link = '/tabs/my-meter';
  // Has to come before the checks of date and age, since a meter that reads itself needs no
  // reminder to read it.
  if (type === 'Legacy' && meter?.state === 'IS_SMART_METER') return undefined;
  if (!meter?.lastReadingDate) return { text: text('MY_PREPAYMENTS.CODE.ZLC_FORECAST_IMPOSSIBLE_NO_READING'), link };

  // The limit itself is still fine: on the newer platform a reading 7 days old passes and one 8
  // days old brings the hint.
  const days = type === 'NX' ? 7 : 30;
  if (daysSince(meter.lastReadingDate) > days)
    return {
      header: text('MY_PREPAYMENTS.CHECK.TITLE'),
      htmlText: text('MY_PREPAYMENTS.CHECK.HINT', { days }),
      showBell: true,
      link: `${link}/${backendSegment(type)}`,
      isBillingplanCheck: true,
    };
  // A missing status counts as not released. With several readings the one in review doesn't
  // block, and an empty history passes on to the next check.
  if (history.data.length === 1 && reading?.readingStatus !== 'MTR_RELEASED')
    return { text: text('MY_PREPAYMENTS.CODE.ZLC_FORECAST_IMPOSSIBLE_READING_NOT_APPROVED'), link };

  // The newer platform marks the reading, and no reading at all passes; a reading without the mark
  // counts as unlikely. The older backend tells it by the meter's state.
  const plausible = type === 'NX' ? !reading || reading.isPlausible === true : meter.state !== 'CONTROL_IMPLAUSIBLE';
  return plausible ? undefined : { text: text('MY_PREPAYMENTS.CHECK.UNPLAUSIBLE'), link };
}

/** On which day the newer platform expects a reading. */
export function meterBanner({ url, type, account, meters, contracts }: Situation, text: TextOf): Found {
  const [meter] = meters.data;
  if (type !== 'NX' || !url.includes('/tabs/my-meter') || !meter) return undefined;
  if (meters.status !== 'SUCCESS' || contracts.status !== 'SUCCESS') return undefined;

  const { moveInDate, moveOutDate, periodicDate } = meter;
  // Days in the form year-month-day can be compared as text. Without a register this is the empty
  // text, which sorts before any date, so the comparison then holds.
  const countsSince = datePart(meter.registers?.[0]?.activeFrom ?? '');
  // Once the last reading was made for the move out, the request is fulfilled and the reminder
  // ends.
  const movesOut = meter.moveOutNotification === true && meter.lastReadingReason !== 'MTR_MOVE_OUT';
  if (movesOut && meter.state !== 'CANCELED' && moveOutDate && countsSince <= datePart(moveOutDate))
    return { text: text('MY_METER.TEXT.MOVE_OUT_BANNER', { date: shortDate(moveOutDate) }) };
  // Placed after the move out on purpose: that reading is still wanted when delivery has ended,
  // the two below are not.
  if (account?.deliveryStatus !== 'IN_DELIVERY') return undefined;

  const readsItself = contracts.data.items[0]?.smartMeter === true;
  // Ten days before the date up to ten days after it. It goes before the move in, so a meter with
  // both notifications shows the invoice.
  if (!readsItself && meter.turnusNotification === true && periodicDate && Math.abs(daysSince(periodicDate)) <= 10)
    return { text: text('MY_METER.TEXT.INVOICE_HINT', { date: shortDate(periodicDate) }) };
  if (meter.moveInNotification === true && moveInDate && countsSince <= datePart(moveInDate))
    return { text: text('MY_METER.TEXT.MOVE_IN_BANNER', { date: germanDay(datePart(moveInDate)) }) };
  return undefined;
}

/** The day as it is written, whatever zone follows it. */
const datePart = (time: string): string => time.split('T')[0] ?? '';
/**
 * The time and zone are cut off first, so that converting to local time can't shift the day.
 */
const shortDate = (time: string): string => formateDateToDisplay(toDate(datePart(time)));
