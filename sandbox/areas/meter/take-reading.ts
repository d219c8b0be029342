/*
 * Checks a reading sent for one meter, judges whether it is plausible and saves it to the account.
 * The registers sent lead to the meter, whose state says whether it is open for a reading. All
 * checks come before the first write, so a refusal or an offer of reasons leaves meter and history
 * untouched. Saving puts the readings at the front of the history and moves the meter to its next
 * state, which the following call then depends on.
 */
import { differenceInCalendarDays, parseISO } from 'date-fns';
import { Refusal } from '../../refusal';
import type { LegacyMeterResources, Meter, NxMeter, Reading, Register } from '.';

interface SentRegister extends Register {
  readingResult: number;
  readingDate: string;
  readingReason?: string;
  noteKey?: string;
}

/** The states that take a reading: why it is taken, and what follows it. */
const openStates: Record<string, { reason: string; next: string }> = {
  MOVE_IN: { reason: 'MTR_MOVE_IN', next: 'MOVE_IN_NOTE' },
  CONTROL: { reason: 'MTR_CONTROL', next: 'CONTROL' },
  PERIODIC: { reason: 'MTR_PERIODIC', next: 'CONTROL' },
  MOVE_OUT: { reason: 'MTR_MOVE_OUT', next: 'MOVE_OUT_NOTE' },
};

const possibleNotes = {
  Z03: 'Die Zahl der Personen hat sich geändert',
  Z01: 'Der Zählerstand ist richtig abgelesen',
  Z02: 'Der letzte Zählerstand war falsch',
};

/**
 * Cuts off the time, whether a 'T' or a blank separates it, so readings of both backends compare
 * alike.
 */
const dayOf = (time: string) => time.slice(0, 10);
const daysBetween = (from: string, to: string) => differenceInCalendarDays(parseISO(dayOf(to)), parseISO(dayOf(from)));
const unitOf = ({ division }: Meter) => (division === 'GAS' ? 'M3' : 'KWH');

export const answerFor = (meter: Meter, saved = false, registers: Register[] = meter.registers ?? []) => ({
  saved,
  registers,
  serialNumber: meter.serialNumber,
  readingUnit: unitOf(meter),
  lastReadingReason: meter.lastReadingReason,
});

/** Saves a reading that is plausible or comes with a reason; for any other it offers the reasons. */
export function takeReading(body: unknown, resources: Partial<LegacyMeterResources>, backend: 'NX' | 'Legacy') {
  const { meters = [], meterhistory = [] } = resources;
  // A body that isn't an array counts as no registers at all.
  const sent = (Array.isArray(body) ? body : []) as SentRegister[];
  // The first register sent decides on the meter; the next line then demands as many registers as
  // that meter has.
  const read = meters.find(({ registers }) => registers && registers[0]?.serialNumber === sent[0]?.serialNumber);
  if (!read || sent.length !== read.registers?.length) throw new Refusal(400, 'ERR_METER_REGISTERS');
  const open = openStates[read.state];
  // A saved reading sets lastReadingDate to the current date, so a second one on the same day is
  // refused. CONTROL_IMPLAUSIBLE is not among the open states either and blocks further readings.
  if (!open || read.lastReadingDate === read.currentDate) throw new Refusal(409, 'ERR_METER_STATE');
  for (const register of sent) demandReading(register, read);

  const serialNumber = read.serialNumber.replace(/^0+/, '');
  const earlier = meterhistory.filter((reading) => reading.serialNumber === serialNumber);
  const plausible = sent.every((register) => isPlausible(register, earlier));
  // One implausible register is enough to ask for a reason, and then every register must bring a
  // noteKey.
  if (!plausible && !sent.every(({ noteKey }) => noteKey))
    return { read, answer: { ...answerFor(read), possibleNotes } };

  const readings = sent.map((register): Reading => ({
    serialNumber,
    readingDate: `${dayOf(register.readingDate)}${backend === 'NX' ? 'T' : ' '}00:00:00`,
    readingResult: register.readingResult,
    readingUnit: unitOf(read),
    readingReason: open.reason,
    readingType: 'MTR_BY_CUSTOMER',
    readingStatus: plausible ? 'MTR_RELEASED' : 'MTR_BLOCKED',
    registerName: register.registerType,
    isPlausible: backend === 'NX' ? plausible : undefined,
  }));
  // The newest has to stand first, because isPlausible takes the first two matches as the last two
  // readings.
  meterhistory.unshift(...readings);
  read.state = plausible ? open.next : 'CONTROL_IMPLAUSIBLE';
  read.lastReadingDate = read.currentDate;
  read.lastReadingReason = open.reason;
  if (backend === 'NX')
    Object.assign(read, { nextReadingReason: 'MTR_CONTROL', turnusNotification: false, moveInNotification: false });
  return { read, answer: answerFor(read, true, sent) };
}

function demandReading(register: SentRegister, meter: Meter & Partial<NxMeter>): void {
  const { readingResult, readingDate, readingReason, noteKey } = register;
  if (!Number.isInteger(readingResult) || readingResult < 0) throw new Refusal(400, 'ERR_METER_RESULT');
  const day = /^\d{4}-\d\d-\d\d/.exec(readingDate)?.[0];
  // The day must lie after the last reading and no later than the meter's current date. ISO dates
  // compare correctly as text, and without a last reading the empty string lets any earlier day
  // pass.
  if (!day || day > meter.currentDate || day <= (meter.lastReadingDate ?? '')) throw new Refusal(400, 'ERR_METER_DATE');
  // Meters of the older backend have no nextReadingReason, so there the reason must be left out.
  if (readingReason !== meter.nextReadingReason) throw new Refusal(400, 'ERR_METER_REASON');
  if (noteKey !== undefined && !Object.hasOwn(possibleNotes, noteKey)) throw new Refusal(400, 'ERR_METER_NOTE');
}

/** A meter does not run backwards, nor more than three times as fast as between its last two readings. */
function isPlausible({ registerType, readingResult, readingDate }: SentRegister, earlier: Reading[]): boolean {
  const [last, before] = earlier.filter(({ registerName }) => registerName === registerType);
  if (!last) return true;
  // With just one earlier reading, 10 units a day are assumed.
  const perDay = before
    ? (last.readingResult - before.readingResult) / daysBetween(before.readingDate, last.readingDate)
    : 10;
  const used = readingResult - last.readingResult;
  // From 0 to 3650 in 365 days makes 10 a day, so 20 days later up to 600 more are plausible.
  return used >= 0 && used <= 3 * perDay * daysBetween(last.readingDate, readingDate);
}
