/*
 * Lets the customer choose among the kept meters and hands the chosen one to the shared offline
 * form. The choice is held as a serial number, from which `terms` looks up the meter and
 * `takesReading` its state. The drafts live in the capture, so switching meters keeps what was
 * entered for the others.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { MeterService } from '../../../services/meter/meter.service';
import { MeterChoiceComponent } from '../meter-choice.component';
import { legacyTerms } from '../reading/reading-rules';
import { OfflineCapture } from './offline-capture';
import { OfflineFormComponent } from './offline-form.component';

/** Notes readings for the meters of an account on the older backend. */
@Component({
  selector: 'legacy-offline-meter',
  imports: [MeterChoiceComponent, OfflineFormComponent],
  template: `
    <app-offline-form quietWhenEmpty [capture]="capture" [terms]="terms()" [takesReading]="takesReading()">
      @if (capture.terms().length > 1) {
        @let shown = terms()!.meter.serialNumber;
        <app-meter-choice [terms]="capture.terms()" [serialNumber]="shown" (chosen)="segmentChanged(shown, $event)" />
      }
    </app-offline-form>
  `,
})
export class LegacyOfflineMeterForm {
  private readonly meterService = inject(MeterService);
  /**
   * A fixed date is accepted without a date check for the first kept meter alone; for the others
   * ReadingDraft.dateIsValid tests it.
   */
  protected readonly capture = new OfflineCapture((meter, position) => ({
    ...legacyTerms(meter),
    trustsFixedDate: position === 0,
  }));
  private readonly chosen = signal<string | undefined>(undefined);
  /**
   * Falls back to the first meter before a choice is made, and is undefined while there are none.
   */
  protected readonly terms = computed(() => {
    const all = this.capture.terms();
    return all.find(({ meter }) => meter.serialNumber === this.chosen()) ?? all.at(0);
  });
  protected readonly takesReading = computed(() =>
    this.meterService.allowedMeterReadingStates.includes(this.terms()?.meter.state ?? ''),
  );

  protected segmentChanged(from: string, to: string): void {
    this.capture.drafts.carryDate(from, to);
    this.chosen.set(to);
  }
}
