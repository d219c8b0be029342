import { today } from '../../../../services/general/dates';
import type { Meter } from '../../../../services/meter/meter';
import { firstReadingDay, isReading } from '../../../my-meter/reading/reading-rules';

/** What was typed or scanned, by `readingKey`. */
export type Readings = Readonly<Record<string, string | undefined>>;

export const readingKey = ({ serialNumber }: Meter, register: number): string => `${serialNumber}/${register}`;

/** The text key of what the customer service is told about one meter, and the values that are the meter's. */
interface MeterNote {
  key: string;
  values: Record<string, string>;
}

/** One for each meter that is filled in. None while one is only begun or wrong: its reading would be lost unnoticed. */
export function meterNotes(meters: Meter[], readings: Readings): MeterNote[] {
  const begun = meters
    .map((meter) => ({
      counterNumber: meter.serialNumber,
      registers: (meter.registers ?? []).map(({ registerType, registerNumber }, place) => ({
        name: registerType ?? registerNumber,
        reading: readings[readingKey(meter, place)] ?? '',
      })),
    }))
    .filter(({ registers }) => registers.some(({ reading }) => reading));
  if (!begun.every(({ registers }) => registers.every(({ reading }) => isReading(reading)))) return [];

  return begun.map(({ counterNumber, registers }): MeterNote => {
    const [meterHT, meterNT] = ['HT', 'NT'].map((type) => registers.find(({ name }) => name === type)?.reading);
    if (registers.length === 2 && meterHT && meterNT)
      return { key: 'INBOX.INVOICE_EDIT.METER_EDIT.FORM_HT_NT', values: { counterNumber, meterHT, meterNT } };
    const named = registers.map(({ name, reading }) => (registers.length > 1 ? `${reading} (${name})` : reading));
    return { key: 'INBOX.INVOICE_EDIT.METER_EDIT.FORM', values: { counterNumber, meter: named.join(' / ') } };
  });
}

/** A meter can't have been read on a day to come. */
export const isReadingDate = (day: string): boolean => day >= firstReadingDay && day <= today();
