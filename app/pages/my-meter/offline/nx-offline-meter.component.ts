/*
 * Connects the first kept meter to the shared offline form. The capture loads the meters and
 * stores the readings, while the signals here pick the terms and decide whether a reading can be
 * entered. Both follow the capture once its meters arrive.
 */
import { Component, computed } from '@angular/core';
import { takesReading } from '../../../services/meter/kept-meters.service';
import { nxTerms } from '../reading/reading-rules';
import { OfflineCapture } from './offline-capture';
import { OfflineFormComponent } from './offline-form.component';

/** Notes a reading for the meter of an account on the newer platform. */
@Component({
  selector: 'nx-offline-meter',
  imports: [OfflineFormComponent],
  template: '<app-offline-form [capture]="capture" [terms]="terms()" [takesReading]="takesReading()" />',
})
export class NxOfflineMeterForm {
  protected readonly capture = new OfflineCapture(nxTerms);
  protected readonly terms = computed(() => this.capture.terms().at(0));
  /**
   * False while the kept meters load, so the form checks `known` before it says that there is
   * nothing to note.
   */
  protected readonly takesReading = computed(() => {
    const terms = this.terms();
    return terms !== undefined && takesReading(terms.meter);
  });
}
