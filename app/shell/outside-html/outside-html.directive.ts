import { computed, Directive, input } from '@angular/core';
import { clean } from '../../../design-system/foundations/clean';

/** Shows markup from outside, cleaned. */
@Directive({
  selector: '[outsideHtml]',
  host: {
    '[innerHTML]': 'cleaned()',
    style: 'contain: layout', // it may name a class of the app that covers the page
  },
})
export class OutsideHtmlDirective {
  readonly outsideHtml = input.required<string | undefined>();
  /** A text of digits may have come as a number. */
  protected readonly cleaned = computed(() => clean(`${this.outsideHtml() ?? ''}`));
}
