/*
 * Shows one meter and takes a reading for each of its registers, typed or scanned. Both ways end
 * in `enter`, which writes to the `readings` record shared with the page and the other meters.
 * Keys come from `readingKey`, the same function `meterNotes` looks them up with.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureProvider } from '../../../../services/feature/feature.provider';
import { LoggingService } from '../../../../services/general/logging.service';
import type { Meter } from '../../../../services/meter/meter';
import { MeterScannerService } from '../../../../services/meter/meter-scanner.service';
import { EscapeHtmlPipe } from '../../../../shell/escape-html/escape-html.pipe';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { isReading } from '../../../my-meter/reading/reading-rules';
import { withoutLeadingZeros } from '../../../my-meter/serial-number';
import { readingKey, type Readings } from './meter-notes';

/** A meter's number, and a field for each of its registers. */
@Component({
  selector: 'app-meter-readings',
  imports: [EscapeHtmlPipe, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'meter-readings.component.html',
  styleUrl: 'meter-readings.component.css',
  host: { class: 'stack' },
})
export class MeterReadingsComponent {
  private readonly scanner = inject(MeterScannerService);
  private readonly log = inject(LoggingService);
  protected readonly featureProvider = inject(FeatureProvider);
  readonly meter = input.required<Meter>();
  /** Of all meters on the page. */
  readonly readings = model.required<Readings>();
  /**
   * Leading zeros are dropped here only; the keys of the readings keep the full number, as in
   * `007/0`.
   */
  protected readonly formattedCounterNumber = computed(() => withoutLeadingZeros(this.meter().serialNumber));
  private scanning = false;

  protected readingOf(register: number): string | undefined {
    return this.readings()[readingKey(this.meter(), register)];
  }

  protected isWrong(reading: string | undefined): boolean {
    // An empty or undefined reading is not wrong, just not filled in yet.
    return Boolean(reading) && !isReading(reading);
  }

  protected enter(register: number, reading: string): void {
    // A new record is made because a signal ignores an update that returns the same object. The
    // spread keeps the readings of the other registers and meters.
    this.readings.update((readings) => ({ ...readings, [readingKey(this.meter(), register)]: reading }));
  }

  protected async openMeterScanner(register: number): Promise<void> {
    // A second tap while a scan is running is dropped; `finally` clears the flag even after a
    // failure, or the scanner could not be opened again.
    if (this.scanning) return;
    this.scanning = true;
    try {
      const reading = await this.scanner.scan();
      // `Number.isFinite` converts nothing, so undefined, null or NaN leaves the field as it was.
      // A scanned 1234 is entered as the text `1234`.
      if (Number.isFinite(reading)) this.enter(register, `${reading}`);
    } catch (error) {
      this.log.error('Failed to scan meter.', error);
    } finally {
      this.scanning = false;
    }
  }
}
