import { booleanAttribute, Component, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { UrlEntry } from '../../services/config-providers/urls';
import { BrowserService } from '../../services/general/browser.service';
import { TappableDirective } from '../tappable/tappable.directive';

/** A notice within a page. Its texts come translated. */
@Component({
  selector: 'nuvra-information-box',
  imports: [TappableDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'information-box.component.html',
  styleUrl: 'information-box.component.css',
})
export class InformationBoxComponent {
  private readonly browserService = inject(BrowserService);
  readonly icon = input('info');
  readonly title = input('');
  readonly innerHtmlText = input('');
  /** Opened by a tap anywhere on the box. */
  readonly link = input<UrlEntry>();
  readonly linkText = input<string>();
  readonly withCloseButton = input(false, { transform: booleanAttribute });
  readonly paddingTop = input(false, { transform: booleanAttribute });
  protected readonly visible = signal(true);

  protected async follow({ target }: Event): Promise<void> {
    if ((target as Element).closest('a[href]')) return; // a link in the text leads elsewhere
    const url = this.link()?.url;
    if (url) await this.browserService.openUrlInBrowser(url);
  }

  /** The page may listen to taps on the box: this is none. */
  protected close(event: Event): void {
    event.stopPropagation();
    this.visible.set(false);
  }
}
