import { computed, Directive, inject, input } from '@angular/core';
import { clean } from '../../../design-system/foundations/clean';
import { BrowserService } from '../../services/general/browser.service';

/** Shows markup from outside, cleaned. Its web links open over the app, not in place of it. */
@Directive({
  selector: '[outsideHtml]',
  host: {
    '[innerHTML]': 'cleaned()',
    '(click)': 'follow($event)',
    style: 'contain: layout', // it may name a class of the app that covers the page
  },
})
export class OutsideHtmlDirective {
  private readonly browserService = inject(BrowserService);
  readonly outsideHtml = input.required<string | undefined>();
  /** A text of digits may have come as a number. */
  protected readonly cleaned = computed(() => clean(`${this.outsideHtml() ?? ''}`));

  protected follow(event: Event): void {
    const link = (event.target as Element).closest('a');
    if (!link?.protocol.startsWith('http')) return;
    event.preventDefault();
    void this.browserService.openInAppBrowser(link.href);
  }
}
