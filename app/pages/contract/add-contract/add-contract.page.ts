/*
 * Offers the way to add a contract, and the feature switch decides which: the app's own form, or a
 * text with a link to the web portal. The form gets the account's type only for its reports. The
 * link's way sets the addresses first, makes sure the customer is still on the page, opens the
 * portal for the account's backend and reports the click last.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { UrlProvider } from '../../../services/config-providers/url.provider';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { BrowserService } from '../../../services/general/browser.service';
import { ResetService } from '../../../services/general/reset.service';
import { TrackingEvent } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { BackButtonComponent } from '../../../shell/back-button/back-button.component';
import { accessOptions, conditionOf } from '../../../shell/contract-switch/contract-tracking';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { pageAccount } from '../../../shell/page/page-account';
import { AddContractFormComponent } from './add-contract-form.component';
import { includer } from './add-contract-tracking';

/** Adds a further contract to the login: by a form, or where that is switched off, in the web portal. */
@Component({
  selector: 'app-add-contract',
  imports: [AddContractFormComponent, BackButtonComponent, InformationBannerComponent, IonContent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-content>
      <div class="page">
        <nuvra-back-button />
        <nuvra-information-banner />
        @if (featureProvider.features.showNewAddContract) {
          <app-add-contract-form [contractType]="account.type()" />
        } @else {
          <section class="stack">
            <nuvra-ui-headline
              size="h4"
              scheme="darkgrey"
              [text]="'CONTRACT.TEXT.WEB_POLICY_CHECK.TITLE' | translate"
            />
            <nuvra-ui-rte-renderer [content]="'CONTRACT.TEXT.WEB_POLICY_CHECK.TEXT' | translate" />
            <nuvra-ui-link
              [text]="'CONTRACT.TEXT.WEB_POLICY_CHECK.LINK' | translate"
              (click)="navigateToWebPolicyCheck()"
            />
          </section>
        }
      </div>
    </ion-content>
  `,
})
export class AddContractPage {
  private readonly urlProvider = inject(UrlProvider);
  private readonly browserService = inject(BrowserService);
  private readonly trackingService = inject(TrackingService);
  private readonly resetService = inject(ResetService);
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount();

  /**
   * Ionic calls this on every entry, also on the return to a page kept in its stack, where
   * ngOnInit would not run again. If the account's type is still unknown at that moment, no start
   * is reported, and none is made up for later.
   */
  ionViewDidEnter(): void {
    const type = this.account.type();
    if (type) void this.trackingService.trackEvent(TrackingEvent.START, { ...includer, condition: conditionOf(type) });
  }

  protected async navigateToWebPolicyCheck(): Promise<void> {
    // Must be taken before the first await, so that it stands for the page on which the link was
    // tapped. If the customer has moved on in the meantime, the portal does not open over another
    // page and no click is reported.
    const samePage = this.resetService.watchPage();
    // Awaited because the key is looked up in the same provider further down.
    await this.urlProvider.setUrlForKey();
    if (!samePage()) return;
    // An unknown type is treated as the older backend: undefined becomes 'Legacy' and leads to
    // ADD_CONTRACT_POLICY_CHECK_LEGACY, and the report gets the matching condition.
    const type = this.account.type() ?? 'Legacy';
    const key = type === 'NX' ? 'ADD_CONTRACT_POLICY_CHECK' : 'ADD_CONTRACT_POLICY_CHECK_LEGACY';
    // If opening fails, the error ends the method here and the click is not reported.
    await this.browserService.openUrlInBrowser(key, '', [], true);
    const { name, url } = this.urlProvider.getUrlForKey(key);
    void this.trackingService.trackEvent(TrackingEvent.CLICK_LINK, {
      ...accessOptions,
      link_text: name,
      link_path: url,
      condition: conditionOf(type),
    });
  }
}
