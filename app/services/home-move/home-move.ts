import { isFuture, isPast } from 'date-fns';
import type { BaseContract } from '../contract/contract';
import { toDate } from '../general/dates';

/** Where a contract stands with a move. A move can be reported only while it is "IN_DELIVERY". */
export type HomeMoveProcess =
  | 'BEFORE_DELIVERY'
  | 'IN_DELIVERY'
  | 'IN_CANCELLATION'
  | 'SWITCH_TO_NUVRA'
  | 'MOVE_OUT_DATE_IN_FUTURE'
  | 'MOVE_OUT_DATE_IN_PAST'
  | 'MOVE_OUT_TAKE_AWAY_FUTURE'
  | 'MOVE_OUT_TAKE_AWAY_PAST';

export interface HomeMoveData {
  homeMoveProcess?: HomeMoveProcess;
  /** Once the contract at the new address has started. */
  supplyStartNewContract?: string;
}

/** The reason with which a contract ends that is taken along to a new address. */
export const MOVE_OUT_TAKE_AWAY_KEY = 'Umzug mit Vertragsmitnahme';

export const isTakenAlong = ({ cancellationReason }: BaseContract): boolean =>
  String(cancellationReason).toLowerCase() === MOVE_OUT_TAKE_AWAY_KEY.toLowerCase();

/** For a contract that is taken along, by the start of the new one. */
export const takeAwayProcess = (supplyStart: string | undefined): HomeMoveData =>
  supplyStart && isPast(toDate(supplyStart))
    ? { homeMoveProcess: 'MOVE_OUT_TAKE_AWAY_PAST', supplyStartNewContract: supplyStart }
    : { homeMoveProcess: 'MOVE_OUT_TAKE_AWAY_FUTURE' };

/** For any other contract. */
export function deliveryProcess(
  { supplyEnd, cancellationDate }: Pick<BaseContract, 'supplyEnd' | 'cancellationDate'>,
  deliveryStatus: string | undefined,
): HomeMoveProcess | undefined {
  if (supplyEnd) return isFuture(toDate(supplyEnd)) ? 'MOVE_OUT_DATE_IN_FUTURE' : 'MOVE_OUT_DATE_IN_PAST';
  if (deliveryStatus === 'SWITCH_TO_NUVRA' || deliveryStatus === 'BEFORE_DELIVERY') return deliveryStatus;
  if (deliveryStatus === 'IN_DELIVERY') return cancellationDate ? 'IN_CANCELLATION' : 'IN_DELIVERY';
  return undefined;
}
