/*
 * Shows a translated label followed by the number of a meter, or nothing while there is no number.
 * Only the number is escaped; the label is joined to it as it stands.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EscapeHtmlPipe } from '../../shell/escape-html/escape-html.pipe';

/** The headline that names a meter. */
@Component({
  selector: 'app-meter-number',
  imports: [EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (number(); as number) {
      <nuvra-ui-headline
        size="h5"
        scheme="darkgrey"
        [text]="('MY_METER.LABEL.METER_SERIAL' | translate) + (number | escapeHtml)"
      />
    }
  `,
  styles: ':host { display: contents; overflow-wrap: anywhere; }',
})
export class MeterNumberComponent {
  /**
   * Required, so that each user has to bind it, yet it may be undefined; that and an empty text
   * leave out the headline.
   */
  readonly number = input.required<string | undefined>();
}
