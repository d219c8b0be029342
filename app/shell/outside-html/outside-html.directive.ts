import { computed, Directive, input } from '@angular/core';
import { clean } from '../../../design-system/foundations/clean';
import { OutsideLinksDirective } from './outside-links.directive';

/** Shows markup from outside, cleaned. Its web links open over the app, not in place of it. */
@Directive({
  selector: '[outsideHtml]',
  hostDirectives: [OutsideLinksDirective],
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
