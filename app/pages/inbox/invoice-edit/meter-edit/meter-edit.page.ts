/*
 * Gathers readings, a reading date and a message for the meters of an account and sends them as
 * text. The meters come from the stream of `MeterService`; what is typed is held in signals bound
 * to the account's id. `meterNotes` turns meters and readings into notes, and on submit each note
 * becomes a translated text before `correction` sends them together.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { tap } from 'rxjs';
import { today } from '../../../../services/general/dates';
import { LoggingService } from '../../../../services/general/logging.service';
import { injectTexts } from '../../../../services/general/texts';
import { MeterService } from '../../../../services/meter/meter.service';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { pageAccount } from '../../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../../shell/shared-components.module';
import { firstReadingDay } from '../../../my-meter/reading/reading-rules';
import { perAccount } from '../../per-account';
import { statusFor } from '../../../../shell/page/status-for';
import { Correction } from '../correction';
import { FormEndComponent } from '../form-end.component';
import { isReadingDate, meterNotes, type Readings } from './meter-notes';
import { MeterReadingsComponent } from './meter-readings.component';

/** Takes the readings that the latest invoice should have had. They travel as text: no reading is saved by it. */
@Component({
  selector: 'app-meter-edit',
  imports: [
    FormEndComponent,
    IonContent,
    MeterReadingsComponent,
    SharedComponentsModule,
    TranslatePipe,
    TypedDirective,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'meter-edit.page.html',
})
export class MeterEditPage {
  private readonly meterService = inject(MeterService);
  private readonly text = injectTexts();
  private readonly log = inject(LoggingService);
  protected readonly account = pageAccount({ type: 'NX', load: ({ links }) => this.meterService.getNx(false, links) });
  protected readonly correction = new Correction(
    'Failed to submit contact form for invoice correction meter correction.',
  );
  /**
   * `requireSync` makes `toSignal` throw unless the stream emits at once on subscription. In
   * return the signal is never undefined, and the computed values below can read its state without
   * a check.
   */
  protected readonly nxMeters = toSignal(
    this.meterService.nx.pipe(tap((state) => this.log.debug('NX Meters', state))),
    {
      requireSync: true,
    },
  );
  protected readonly status = computed(() => statusFor(this.nxMeters(), this.account.links(), 'meters'));
  /**
   * A meter whose registers are undefined or empty would offer no field to fill in, so it is left
   * out here.
   */
  protected readonly meters = computed(() => this.nxMeters().data.filter(({ registers }) => registers?.length));
  protected readonly firstReadingDay = firstReadingDay;
  protected readonly today = today;

  /**
   * One record for all meters, keyed by serial number and register place, and bound to the
   * account's id like the date and the comment.
   */
  protected readonly readings = perAccount<Readings>(this.account.id, {});
  /** Nothing until the customer has touched the field. */
  protected readonly meterReadDate = perAccount<string | undefined>(this.account.id, undefined);
  protected readonly comment = perAccount(this.account.id, '');
  /**
   * Three answers: undefined before the field is touched, then true or false. A field that was
   * filled and emptied again holds an empty text, which counts as false, not as untouched.
   */
  protected readonly selectedDateIsValid = computed(() => {
    const day = this.meterReadDate();
    return day === undefined ? undefined : isReadingDate(day);
  });
  protected readonly notes = computed(() => meterNotes(this.meters(), this.readings()));

  protected submitMeterCorrection(): Promise<void> {
    // Date and message are the same for every meter, so with two meters filled in both are told
    // twice, once in each text. An untouched date goes out as an empty text.
    const common = { meterReadDate: this.meterReadDate() ?? '', comments: this.comment() };
    const texts = this.notes().map(({ key, values }) => this.text(key, { ...values, ...common }));
    return this.correction.submit(texts.join('\n'));
  }
}
