/*
 * Loads one offer by the id in the route and shows it with its downloads, partner link and coupon.
 * The raw attributes sit in one signal, from which the blocks for display and the coupon flag are
 * computed. Links open through the browser service, and what the customer does is reported under
 * the offer's title. Without a title nothing is reported.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { type BenefitAttributes, isSet } from '../../../services/benefit/benefit';
import { BenefitService } from '../../../services/benefit/benefit.service';
import { BrowserService } from '../../../services/general/browser.service';
import { LoggingService } from '../../../services/general/logging.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { sanitizeUrl } from '../../../services/general/url-parts';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { OutsideHtmlDirective } from '../../../shell/outside-html/outside-html.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { offerReports } from '../offer-reports';
import { CouponComponent } from './coupon.component';
import { blocksOf } from './offer';

const source = '[src:app:pages:benefits:detail:benefit-detail.page]:';

/** One offer of a partner. Another offer gets a page of its own. */
@Component({
  selector: 'app-benefit-detail',
  imports: [CouponComponent, IonContent, LiveChatModule, OutsideHtmlDirective, SharedComponentsModule, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'benefit-detail.page.html',
  styleUrl: 'benefit-detail.page.css',
})
export class BenefitDetailPage {
  private readonly benefitService = inject(BenefitService);
  private readonly browserService = inject(BrowserService);
  private readonly log = inject(LoggingService);
  private readonly report = offerReports(TrackingId.OFFER_DETAILS);
  protected readonly listPath = '/tabs/menu/benefits';
  protected readonly account = pageAccount();
  /**
   * The snapshot is read once, which is enough because the id does not change during the life of
   * the page.
   */
  protected readonly benefitId = inject(ActivatedRoute).snapshot.params['id'] as string;

  protected readonly benefitDetailsFetched = signal(false);
  /** Empty until it is loaded, and after a failure. */
  protected readonly offer = signal<BenefitAttributes>({});
  protected readonly failed = signal(false);
  /**
   * Computed also from the empty offer before loading, so blocksOf has to cope with missing
   * attributes.
   */
  protected readonly blocks = computed(() => blocksOf(this.offer()));
  protected readonly hasCode = computed(() => isSet(this.offer().hasCode));
  /**
   * Kept here only for tracking, and no signal, since nothing on display is computed from it.
   */
  private detailAccordionIsOpen = false;

  constructor() {
    // A constructor cannot wait, so the page is created first and fills in when the offer arrives.
    void this.load();
  }

  protected download(path: string, label: string): void {
    // Neither waits for the browser: the tap is reported even if opening fails, and openBrowser
    // catches that failure itself.
    void this.openBrowser(path);
    this.trackExternalLink(TrackingEvent.DOWNLOAD, label, path);
  }

  protected visitPartner(address: string): void {
    void this.openBrowser(address);
    this.trackExternalLink(TrackingEvent.SUBMIT, 'Gutscheincode einlösen', address);
  }

  protected async openBrowser(url: string): Promise<void> {
    try {
      // A failure is written to the log and goes no further, so callers need not handle it.
      await this.browserService.openUrlInBrowser(url);
    } catch (error) {
      this.log.error(source, 'Failed to open external benefit link in browser!', error);
    }
  }

  /** The headline beside the button takes taps too. */
  protected trackBackNavigation({ target }: Event): void {
    // The target may be an icon within the button, so closest looks for the button among its
    // ancestors. Taps on the headline find none and are not reported.
    if ((target as Element).closest('button'))
      this.track(TrackingEvent.CLICK_LINK, { link_text: 'chevron_small_left', link_path: this.listPath });
  }

  protected trackDetails(): void {
    // Flipped before reporting: the first tap gives true and is reported as OPEN, the second as
    // CLOSE.
    this.detailAccordionIsOpen = !this.detailAccordionIsOpen;
    this.track(this.detailAccordionIsOpen ? TrackingEvent.OPEN : TrackingEvent.CLOSE);
  }

  protected trackCopy(): void {
    this.track(TrackingEvent.SELECT, { option: TrackingId.COPY_CODE });
  }

  /**
   * Runs on creation and can be called again for another try, which is why both flags are reset
   * first.
   */
  protected async load(): Promise<void> {
    this.benefitDetailsFetched.set(false);
    this.failed.set(false);
    // A missing answer, missing data and missing attributes all end up as undefined and count as
    // one kind of failure.
    const attributes = (await this.benefitService.getBenefitDetails(this.benefitId))?.data?.attributes;
    this.offer.set(attributes ?? {});
    this.failed.set(!attributes);
    // Has to follow the setting of the offer, as both the title and hasCode are read from it.
    // After a failure the title is missing and no view is reported.
    this.track(TrackingEvent.VIEW, { option: this.hasCode() ? TrackingId.SAVE_CODE : TrackingId.DOWNLOAD });
    // Set last, so that the offer and the failure flag are settled once the page counts as
    // fetched.
    this.benefitDetailsFetched.set(true);
  }

  private trackExternalLink(event: TrackingEvent, link_text: string, address: string): void {
    // The address goes through sanitizeUrl before it is reported, while the browser gets the full
    // one.
    this.track(event, { category: TrackingCategory.CONVERSION, link_text, link_path: sanitizeUrl(address) });
  }

  private track(event: TrackingEvent, params?: Record<string, unknown>): void {
    const { title } = this.offer();
    // The title serves as the element's id in every report of this page.
    if (title) this.report(event, { element_id: title, ...params });
  }
}
