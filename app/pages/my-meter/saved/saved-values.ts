import type { MeterRegister } from '../../../services/meter/meter';

/** What the confirmation repeats. For several registers the backend tells the saved value in another field. */
export function savedValues(registers: MeterRegister[]): { value: number; registerType?: string }[] {
  return registers.map(({ readingResult, previousReadingAmount, registerType }) =>
    registers.length > 1
      ? { value: previousReadingAmount || readingResult || 0, registerType }
      : { value: readingResult || previousReadingAmount || 0 },
  );
}
