/*
 * Draws the screen for one meter: title, projected content, meter number and, if a reading can be
 * taken, the form with that meter's draft. Submitting and going to the login are passed to the
 * capture. The text that there is nothing to note waits for `known`, so it does not appear while
 * the kept meters load. The login button shows when there is a connection or nothing to note.
 */
import { booleanAttribute, Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MeterNumberComponent } from '../meter-number.component';
import { ReadingFormComponent } from '../reading/reading-form.component';
import type { ReadingTerms } from '../reading/reading-rules';
import { withoutLeadingZeros } from '../serial-number';
import type { OfflineCapture } from './offline-capture';

/** The screen of both offline forms. What is placed inside stands under its title. */
@Component({
  selector: 'app-offline-form',
  imports: [MeterNumberComponent, ReadingFormComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let online = capture().hasInternetConnection();
    <nuvra-ui-headline size="h3" scheme="turquoise" [text]="'MY_METER.TITLE' | translate" />
    <ng-content />
    @if (terms(); as terms) {
      <app-meter-number [number]="withoutLeadingZeros(terms.meter.serialNumber)" />
      @if (takesReading()) {
        <app-reading-form
          offline
          [terms]="terms"
          [draft]="capture().drafts.of(terms.meter.serialNumber)"
          [quietWhenEmpty]="quietWhenEmpty()"
          (submitted)="capture().saveMeterPayloadToStorage()"
        >
          <b class="panel">
            {{ (online ? 'OFFLINE_METER.METER_INFO_BOX_ONLINE' : 'OFFLINE_METER.METER_INFO_BOX_OFFLINE') | translate }}
          </b>
        </app-reading-form>
      }
    }
    @let nothingToNote = capture().known() && !takesReading();
    @if (nothingToNote) {
      <p>{{ 'MY_METER.TEXT.NO_READING' | translate }}</p>
    }
    @if (online || nothingToNote) {
      <nuvra-ui-button
        full-width-on-mobile
        rank="secondary"
        [text]="'OFFLINE_METER.LOGIN' | translate"
        (click)="capture().navigateToLogin()"
      />
    }
  `,
  host: { class: 'page' },
})
export class OfflineFormComponent {
  /**
   * Owned by the parent form. It holds the drafts, so entered values survive when `terms` changes
   * to another meter.
   */
  readonly capture = input.required<OfflineCapture>();
  /** Of the meter that is shown. */
  readonly terms = input.required<ReadingTerms | undefined>();
  /**
   * Also false when no meter is shown. Together with a known capture, that brings up the text and
   * the login button.
   */
  readonly takesReading = input.required<boolean>();
  /**
   * The transform lets a parent set this by the bare attribute, as the legacy form does.
   */
  readonly quietWhenEmpty = input(false, { transform: booleanAttribute });
  /**
   * A template reaches members of its class, not imports, hence this field.
   */
  protected readonly withoutLeadingZeros = withoutLeadingZeros;
}
