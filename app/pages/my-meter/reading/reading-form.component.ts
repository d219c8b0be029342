/*
 * Derives the state of the reading form from two inputs: the terms of the meter and a draft that
 * holds what was entered. The computed signals follow both, so mask, date range, error state and
 * completeness change together when the draft or the terms do. Typed and scanned values pass the
 * same check, and the finished reading leaves only as a bare signal to the parent, which has the
 * values in the draft.
 */
import { booleanAttribute, Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { dayOf, germanDay } from '../../../services/general/dates';
import { LoggingService } from '../../../services/general/logging.service';
import { TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { isReadToday } from '../../../services/meter/meter';
import { MeterScannerService } from '../../../services/meter/meter-scanner.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { TypedDirective } from '../../../shell/form/typed.directive';
import type { ReadingDraft } from './reading-draft';
import { isReading, readingDays, type ReadingTerms } from './reading-rules';
import { readingEntry } from './reading-tracking';

const source = '[src:app:pages:my-meter:reading:reading-form.component]:';

/** A field for each register of a meter, the date, and the button. What is placed inside stands above the button. */
@Component({
  selector: 'app-reading-form',
  imports: [EscapeHtmlPipe, FormEntryComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'reading-form.component.html',
  styleUrl: 'reading-form.component.css',
})
export class ReadingFormComponent {
  private readonly meterScannerService = inject(MeterScannerService);
  private readonly sheetService = inject(SheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly log = inject(LoggingService);
  protected readonly featureProvider = inject(FeatureProvider);

  readonly terms = input.required<ReadingTerms>();
  readonly draft = input.required<ReadingDraft>();
  /** The reading is only noted: no mask, no help that leads to the web, and no reports. */
  readonly offline = input(false, { transform: booleanAttribute });
  /** An emptied field is not called wrong. */
  readonly quietWhenEmpty = input(false, { transform: booleanAttribute });
  /** Comes only with a reading that is complete. */
  readonly submitted = output();

  protected readonly germanDay = germanDay;
  /**
   * An empty mask also lifts the limit on length in validateInput. Nine digits are refused with
   * the mask of eight and accepted offline.
   */
  protected readonly mask = computed(() => (this.offline() ? '' : '00000000'));
  protected readonly disabled = computed(() => isReadToday(this.terms().meter));
  /**
   * The picked day wins. Until there is one, the suggested date is shown, cut to its day.
   */
  protected readonly date = computed(() => this.draft().pickedDate() ?? dayOf(this.terms().suggestedDate));
  /** The days to choose from. */
  protected readonly range = computed(() => {
    const [startDateRange, endDateRange] = readingDays(this.terms()).map(germanDay);
    return { startDateRange, endDateRange };
  });
  /**
   * A disabled form does not complain about its date, though a meter read today may have no valid
   * day left.
   */
  protected readonly missesRange = computed(() => !this.disabled() && !this.draft().dateIsValid(this.terms()));
  /**
   * Needs a valid value for each register, a valid date and, once the draft holds possible notes,
   * a chosen one. Without possible notes no reason is asked for.
   */
  protected readonly isComplete = computed(() => {
    const [draft, terms] = [this.draft(), this.terms()];
    const lacksReason = draft.possibleNotes() && !draft.noteKey();
    // Texts are kept by the register's position. A field never filled gives undefined here, which
    // fails the check, so one missing value of two keeps the form incomplete.
    const hasValues = terms.meter.registers.every((_, register) => this.validateInput(draft.texts()[register]));
    return hasValues && draft.dateIsValid(terms) && !lacksReason;
  });
  private scanning = false;

  protected isWrong(text: string | undefined): boolean {
    // Undefined means that nothing stands in the field yet, or that a scan has just cleared it,
    // and is not marked. An empty text is marked unless quietWhenEmpty is set.
    return text !== undefined && !this.validateInput(text) && !(text === '' && this.quietWhenEmpty());
  }

  protected submit(event: Event): void {
    // Comes before the check, so that the browser's own handling of the event is stopped for an
    // incomplete reading too.
    event.preventDefault();
    if (this.isComplete()) this.submitted.emit();
  }

  protected async openMeterScanner(register: number): Promise<void> {
    if (this.disabled() || this.scanning) return;
    // Held before the wait, so that the result goes into the draft the scan was started for, even
    // if the input changes meanwhile.
    const draft = this.draft();
    this.scanning = true;
    // Clears the old value first. After a cancelled or failed scan the field stays undefined,
    // which isWrong does not mark.
    draft.enter(register, undefined);
    try {
      const reading = await this.meterScannerService.scan();
      if (reading === undefined) return;
      draft.enter(register, String(reading), true);
      if (this.offline()) return;
      const scan = { ...readingEntry, element_id: TrackingId.METER_READ_ENTRY_SCAN, step_id: 'scan' };
      // Not awaited: the scan counts as finished without waiting for the report.
      void this.trackingService.trackEvent(TrackingEvent.SUBMIT, scan);
    } catch (error) {
      this.log.error(source, 'Failed to scan meter.', error);
    } finally {
      // Runs after the early returns and after an error as well; otherwise no second scan could
      // start.
      this.scanning = false;
    }
  }

  protected async openInputHelp(): Promise<void> {
    // The modal's code is loaded on demand, and the sheet service gets the promise, not the
    // finished class.
    const sheet = import('../help/my-meter-input-info.modal').then((m) => m.MyMeterInputInfoModal);
    await this.sheetService.open(sheet, { inputs: { energyType: this.terms().meter.division }, presenting: 'router' });
  }

  protected async openCameraHelp(): Promise<void> {
    const sheet = import('../help/my-meter-camera-info.modal').then((m) => m.MyMeterCameraInfoModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }

  /** A scanned or noted value can be longer than the mask: more would be sent than the field shows. */
  private validateInput(text: string | undefined): boolean {
    // isReading comes first because it rules out undefined before the length is read.
    return isReading(text) && (!this.mask() || text.length <= this.mask().length);
  }
}
