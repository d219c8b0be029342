import { computed, signal } from '@angular/core';
import { dayOf } from '../../../services/general/dates';
import type { MeterRegister } from '../../../services/meter/meter';
import { withoutLeadingZeros } from '../serial-number';
import { isReading, isValidReadingDate, type ReadingTerms } from './reading-rules';

/** What the customer has entered for one meter. It outlives the form, which is gone while the meters load. */
export class ReadingDraft {
  /** By register. An emptied field is the empty text; an untouched one has none. */
  readonly texts = signal<readonly (string | undefined)[]>([]);
  readonly pickedDate = signal<string | undefined>(undefined);
  /** The reasons to choose from, while the backend finds the reading implausible. */
  readonly possibleNotes = signal<Record<string, string> | undefined>(undefined);
  readonly noteKey = signal('');
  readonly note = computed(() => this.possibleNotes()?.[this.noteKey()] ?? '');
  /** The last value came from the camera. */
  meterScanned = false;

  /** Another value is another reading: what the backend said of the last one is over. */
  enter(register: number, text: string | undefined, scanned = false): void {
    this.texts.update((texts) => Object.assign([...texts], { [register]: text }));
    this.meterScanned = scanned;
    this.askForReason(undefined);
  }

  askForReason(possibleNotes: Record<string, string> | undefined): void {
    this.possibleNotes.set(possibleNotes);
    this.noteKey.set('');
  }

  /** Takes over a reading that was noted earlier, unless the customer has begun another. */
  fill(registers: MeterRegister[]): void {
    if (this.texts().length > 0) return;
    this.texts.set(registers.map(({ readingResult }) => readingResult?.toString()));
    this.pickedDate.set(dayOf(registers[0]?.readingDate));
  }

  clear(): void {
    this.texts.set([]);
    this.pickedDate.set(undefined);
    this.meterScanned = false;
    this.askForReason(undefined);
  }

  nextReadingDate(terms: ReadingTerms): string | undefined {
    return this.pickFor(terms) ?? terms.suggestedDate;
  }

  dateIsValid(terms: ReadingTerms): boolean {
    const isTrusted = terms.trustsFixedDate && Boolean(terms.fixedDate);
    return isTrusted || isValidReadingDate(this.nextReadingDate(terms), terms);
  }

  /** The meter's registers as they came, with what was entered. */
  registers(terms: ReadingTerms): MeterRegister[] {
    const readingDate = this.nextReadingDate(terms);
    const noteKey = this.noteKey() || undefined;
    return terms.meter.registers.map((register, index) => {
      const text = this.texts()[index];
      return { ...register, readingResult: isReading(text) ? Number(text) : undefined, readingDate, noteKey };
    });
  }

  private pickFor({ fixedDate }: ReadingTerms): string | undefined {
    return fixedDate ? undefined : this.pickedDate();
  }
}

/** A draft for each meter of an account. */
export class ReadingDrafts {
  private readonly drafts = new Map<string, ReadingDraft>();

  of(serialNumber: string): ReadingDraft {
    const key = withoutLeadingZeros(serialNumber);
    const draft = this.drafts.get(key) ?? new ReadingDraft();
    this.drafts.set(key, draft);
    return draft;
  }

  /** Meters are mostly read on one day: the next one starts with the date that was picked for the last. */
  carryDate(from: string, to: string): void {
    this.of(to).pickedDate.update((own) => own ?? (this.of(from).pickedDate() || undefined));
  }

  clear(): void {
    for (const draft of this.drafts.values()) draft.clear();
  }
}
