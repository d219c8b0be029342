/*
 * Builds the link for the chosen contract and offers it as a QR code or through the device's
 * sharing. The link joins two sources: a base address from the remote configuration and the
 * encrypted id handed over in the router state. Both ways of sharing take the finished link as an
 * argument and report the tap under their own step id.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { NuvraPlusProvider } from '../../../services/config-providers/nuvra-plus.provider';
import { RemoteConfigService } from '../../../services/firebase/remote-config.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { SocialSharingService } from '../../../services/nuvra-plus/social-sharing.service';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { pageAccount } from '../../../shell/page/page-account';
import { handedContract, joiningPaths, joiningReport } from '../joining';
import { JoiningStepComponent } from '../joining-step.component';

/** Step 3: hands out the link by which somebody else's new contract is combined with the chosen one. */
@Component({
  selector: 'app-nuvra-plus-share',
  imports: [ContractHeaderComponent, IonContent, JoiningStepComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-plus-share.page.html',
  styleUrl: '../../../shell/icon-list/icon-list.css',
})
export class NuvraPlusSharePage {
  private readonly socialSharing = inject(SocialSharingService);
  private readonly sheetService = inject(SheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly nav = inject(NavController);
  protected readonly paths = joiningPaths;
  protected readonly account = pageAccount();
  private readonly selectedContractEncryptedId = handedContract(this.account);
  private readonly nuvraplusProvider = inject(NuvraPlusProvider);
  /**
   * Undefined until the first address has been read, and so is `bundleLink`.
   */
  private readonly bundleURL = toSignal(
    inject(RemoteConfigService).follow(() => this.nuvraplusProvider.getBundleURL()),
  );

  protected readonly bundleLink = computed(() => {
    const [base, id] = [this.bundleURL(), this.selectedContractEncryptedId()];
    // The id is encoded because characters such as + or / would change meaning inside an address:
    // the id "a+b/c" is appended as "a%2Bb%2Fc". If either part is missing there is no link at
    // all, rather than half of one.
    return base && id ? base + encodeURIComponent(id) : undefined;
  });

  /** Without a contract there is nothing to share. */
  ionViewDidEnter(): void {
    // Checked on every entry, not just at construction, because the id also disappears when the
    // account was switched while the page waited. `replaceUrl` keeps this step out of the browser
    // history, so going back doesn't return to it.
    if (!this.selectedContractEncryptedId())
      void this.nav.navigateBack(joiningPaths.selectContract, { replaceUrl: true });
  }

  protected showQrCode(bundleLink: string): void {
    const sheet = import('./nuvra-plus-qr.modal').then((m) => m.NuvraPlusQrModal);
    void this.sheetService.open(sheet, { inputs: { bundleLink } });
    this.track(TrackingId.QR_CODE);
  }

  protected share(bundleLink: string): void {
    // Not awaited: the report below counts the tap, whether or not the link is really passed on.
    void this.socialSharing.shareLink(bundleLink);
    this.track(TrackingId.SHARE_LINK);
  }

  private track(step: TrackingId): void {
    void this.trackingService.trackEvent(TrackingEvent.OPEN, joiningReport(TrackingCategory.INTERACTION, step));
  }
}
