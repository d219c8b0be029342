/*
 * Turns the service's stream of banners into signals for the template, leaving out those closed
 * here and delaying a hide. Visibility and text follow the current banner but can be overwritten
 * until the next one arrives: closing overwrites the first, the `text` input the second. A tap
 * goes to a route, to the browser, or to the browser with a transferred session, depending on the
 * banner's fields.
 */
import {
  booleanAttribute,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  effect,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { debounce, filter, of, timer } from 'rxjs';
import { UrlProvider } from '../../services/config-providers/url.provider';
import { BrowserService } from '../../services/general/browser.service';
import { LoggingService } from '../../services/general/logging.service';
import { ResetService } from '../../services/general/reset.service';
import { SessionTransferService } from '../../services/general/session-transfer.service';
import { hiddenBanner } from '../../services/information-banner/information-banner';
import { InformationBannerService } from '../../services/information-banner/information-banner.service';
import { MeterStorageService } from '../../services/storage/meter-storage.service';
import { TappableDirective } from '../tappable/tappable.directive';

const source = '[src:app:shell:information-banner:information-banner.component]:';

/** Shows the banner of the current screen. */
@Component({
  selector: 'nuvra-information-banner',
  imports: [TappableDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'information-banner.component.html',
  styleUrl: 'information-banner.component.css',
})
export class InformationBannerComponent {
  private readonly router = inject(Router);
  private readonly urlProvider = inject(UrlProvider);
  private readonly browserService = inject(BrowserService);
  private readonly sessionTransferService = inject(SessionTransferService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);

  readonly noMarginBottom = input(false, { alias: 'no-margin-bottom', transform: booleanAttribute });
  /** Takes the place of the banner's text, until the next banner comes. */
  readonly text = input('');

  /** What the customer has closed here. */
  private readonly closed: string[] = [];
  /**
   * The subscription starts right here, so `router` and `closed` must stay declared above it. A
   * banner without a uid passes the filter every time. A banner to show, or any during a
   * navigation, goes through at once; a hide otherwise waits 50 ms and is dropped if another
   * banner follows. A hide at 0 ms and a show at 20 ms thus give only the show.
   */
  protected readonly banner = toSignal(
    inject(InformationBannerService).informationBannerData.pipe(
      filter(({ uid }) => !uid || !this.closed.includes(uid)),
      // the service hides the banner whenever it looks for the right one: while a page stays that would flicker
      debounce(({ show }) => (show || this.router.currentNavigation() ? of(0) : timer(50))),
    ),
    { initialValue: hiddenBanner },
  );
  /**
   * Computed anew for each banner object, so the `false` set by `close` lasts only until another
   * banner gets through the filter.
   */
  protected readonly visible = linkedSignal(() => this.banner().show);
  protected readonly shownText = linkedSignal(() => this.banner().text || '');
  protected readonly leads = computed(() => Boolean(this.banner().link || this.banner().externalLink));

  constructor() {
    // Depends on `text` alone, so a new banner does not run it again and shows its own text. An
    // empty input leaves the banner's text as it is.
    effect(() => this.text() && this.shownText.set(this.text()));
  }

  protected async follow({ target }: Event): Promise<void> {
    if ((target as Element).closest('a[href]')) return; // a link in the text leads elsewhere
    // A route wins when both links are set. With `transferSession` the external link is a key to
    // look up; without it, it goes to the browser as it stands.
    const { link, externalLink, transferSession, isBillingplanCheck = false } = this.banner();
    if (link) await this.router.navigateByUrl(link, { state: { isBillingplanCheck } });
    else if (externalLink && transferSession) await this.openSignedIn(externalLink);
    else if (externalLink) await this.browserService.openUrlInBrowser(externalLink);
  }

  /**
   * The uid is remembered for as long as this instance lives; another instance starts with an
   * empty list. The offline meter's stored payload goes too, without the banner waiting for that.
   */
  protected close(uid: string): void {
    this.visible.set(false);
    this.closed.push(uid);
    if (uid === 'offlineMeter') void this.meterStorage.removeOfflineMeterPayloadFromStorage();
  }

  private async openSignedIn(key: string): Promise<void> {
    try {
      // Has to be taken before the wait and asked after it: if it then says no, the address has
      // been fetched but is not opened.
      const samePage = this.resetService.watchPage();
      const { url } = this.urlProvider.getUrlForKey(key);
      const address = await this.sessionTransferService.getSessionTransferUrl(url);
      if (samePage()) await this.browserService.openUrlInBrowser(address);
    } catch (error) {
      // Failures of the look-up, the transfer and the browser all end here, so a tap on the banner
      // does not reject because of them.
      this.log.error(source, 'Failed to get params for session transfer!', error);
    }
  }
}
