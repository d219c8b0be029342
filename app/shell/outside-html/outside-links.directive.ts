import { Directive, inject } from '@angular/core';
import { BrowserService } from '../../services/general/browser.service';

/**
 * Opens the web links within its element in the in-app browser. Left alone they would take the app's place, wherever the
 * supplier's texts bring them.
 */
@Directive({ selector: '[outsideLinks]', host: { '(click)': 'open($event)' } })
export class OutsideLinksDirective {
  private readonly browserService = inject(BrowserService);

  protected async open(event: Event): Promise<void> {
    if (event.defaultPrevented) return; // such as a tab
    const link = event.composedPath().find((target) => target instanceof HTMLAnchorElement);
    if (!link?.protocol.startsWith('http')) return;
    event.preventDefault();
    await this.browserService.openInAppBrowser(link.href);
  }
}
