/*
 * Builds an information box from the state of a meter: the state forms a translation key, and the
 * day of the last reading fills a place in the text.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay } from '../../services/general/dates';
import { injectTexts } from '../../services/general/texts';
import { InformationBoxComponent } from '../../shell/information-box/information-box.component';

/** Tells why a meter takes no reading. */
@Component({
  selector: 'app-meter-state-box',
  imports: [InformationBoxComponent, TranslatePipe],
  template: `
    <nuvra-information-box [title]="'MY_METER.TEXT.CONTROL_TODAY_TITLE' | translate" [innerHtmlText]="reason()" />
  `,
})
export class MeterStateBoxComponent {
  private readonly text = injectTexts();
  readonly state = input.required<string>();
  readonly lastReadingDate = input<string>();
  /** None for a state that the texts don't know. */
  protected readonly reason = computed(() => {
    const key = `MY_METER.TEXT.${this.state()}`;
    const readingDate = germanDay(this.lastReadingDate());
    const text = this.text(key, { readingDate });
    // A lookup that returns its own key counts as an unknown state, so that the raw key never
    // reaches the customer.
    if (text === key) return '';
    // Without a day the text keeps the word before it and a double space: "Ablesung vom  erfasst"
    // becomes "Ablesung erfasst". The pattern needs exactly these spaces.
    return readingDate ? text : text.replace(' vom  ', ' ');
  });
}
