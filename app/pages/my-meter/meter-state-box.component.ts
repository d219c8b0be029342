import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay } from '../../services/general/dates';
import { escapeHtml } from '../../services/general/helper.service';
import { InformationBoxComponent } from '../../shell/information-box/information-box.component';

/** Tells why a meter takes no reading. */
@Component({
  selector: 'app-meter-state-box',
  imports: [InformationBoxComponent, TranslatePipe],
  template: `
    <nuvra-information-box
      [title]="'MY_METER.TEXT.CONTROL_TODAY_TITLE' | translate"
      [innerHtmlText]="key() | translate: { readingDate: readingDate() }"
    />
  `,
})
export class MeterStateBoxComponent {
  readonly state = input.required<string>();
  readonly lastReadingDate = input<string>();
  /** A state without a text shows as its key, which is markup then. */
  protected readonly key = computed(() => `MY_METER.TEXT.${escapeHtml(String(this.state()))}`);
  protected readonly readingDate = computed(() => germanDay(this.lastReadingDate()));
}
