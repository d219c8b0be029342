import { isReadToday, type Meter, type MeterHistoryEntry } from '../../../services/meter/meter';

export interface NxSituation {
  deliveryStatus?: string;
  /** The first that has registers. */
  meter?: Meter;
  allowsReading: boolean;
  newestReading?: MeterHistoryEntry;
  /** The supplier lets readings be entered. */
  showMeterUpdate: boolean;
}

/** What the page shows above the history. */
export interface NxMeterSection {
  /** The block with the meter's number, and in it `form`, `state` or `cancelled`. */
  entry: boolean;
  form: boolean;
  /** Why the meter takes no reading. */
  state?: string;
  cancelled: boolean;
  /** The final reading has arrived. */
  finallyRead: boolean;
  /** The texts about moves before the register began to count, which only the customer service can settle. */
  impossibleMoves: string[];
  /** Nothing of this tells why no reading can be entered. */
  unexplained: boolean;
}

export function nxMeterSection(situation: NxSituation): NxMeterSection {
  const { deliveryStatus, meter, allowsReading, newestReading, showMeterUpdate } = situation;
  const isMoveOutStored = [meter?.lastReadingReason, newestReading?.readingReason].includes('MTR_MOVE_OUT');
  const hasEnded = deliveryStatus === 'NO_DELIVERY';
  const finallyRead = hasEnded && isMoveOutStored;
  const cancelled = deliveryStatus === 'CANCELLED';
  const moves = meter ? impossibleMoves(meter) : [];
  const entry = showMeterUpdate && (hasEnded ? !isMoveOutStored : moves.length === 0);
  const takesReading = entry && !cancelled && meter !== undefined;
  const readToday = meter !== undefined && isReadToday(meter);
  const closedBy = readToday ? 'CONTROL_TODAY' : allowsReading ? undefined : meter?.state;
  const shownMoves = finallyRead || meter?.state === 'CANCELED' ? [] : moves;
  const showsEntry = entry && (meter !== undefined || cancelled);
  return {
    entry: showsEntry,
    form: takesReading && allowsReading && !readToday,
    state: takesReading ? closedBy : undefined,
    cancelled: entry && cancelled,
    finallyRead,
    impossibleMoves: shownMoves,
    unexplained: showMeterUpdate && !showsEntry && !finallyRead && shownMoves.length === 0,
  };
}

function impossibleMoves(meter: Meter): string[] {
  const activeFrom = meter.registers?.[0]?.activeFrom ?? '';
  const isTooEarly = (date: string | undefined) => date && date.slice(0, 10) < activeFrom.slice(0, 10);
  return [
    ...(meter.moveInNotification && isTooEarly(meter.moveInDate) ? ['MY_METER.TEXT.MOVE_IN_NOT_POSSIBLE'] : []),
    ...(meter.moveOutNotification && isTooEarly(meter.moveOutDate) ? ['MY_METER.TEXT.MOVE_OUT_NOT_POSSIBLE'] : []),
  ];
}
