import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AppReview } from '../../platform/app-review';
import { Device } from '../../platform/device';
import { LoginTrackingService } from '../../services/authentication/login-tracking.service';
import { RemoteConfigService } from '../../services/firebase/remote-config.service';
import { LoggingService } from '../../services/general/logging.service';
import { PrivacyScreenService } from '../../services/general/privacy-screen.service';
import {
  TrackingCategory,
  TrackingEvent,
  TrackingId,
  TrackingPageName,
} from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { ModalService } from '../../services/modal/modal.service';
import { SheetService } from '../../services/modal/sheet.service';
import { LoginStorageService } from '../../services/storage/login-storage.service';
import { TrackingStorageService } from '../../services/storage/tracking-storage.service';
import { BackButtonComponent } from '../../shell/back-button/back-button.component';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import { TickedDirective } from '../../shell/form/typed.directive';
import { LoginOptionsComponent } from '../../shell/login-options/login-options.component';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { pageAccount } from '../../shell/page/page-account';
import { buildNumber, versionName } from '../../version';
import { contactOpener } from '../contact/open-contact';

/** What a customer can set about the app itself. */
@Component({
  selector: 'app-settings',
  imports: [
    BackButtonComponent,
    ContractHeaderComponent,
    IonContent,
    LiveChatModule,
    LoginOptionsComponent,
    TickedDirective,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'settings.page.html',
  styleUrl: 'settings.page.css',
})
export class SettingsPage {
  private readonly trackingStorage = inject(TrackingStorageService);
  private readonly trackingService = inject(TrackingService);
  private readonly loginTracking = inject(LoginTrackingService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly sheetService = inject(SheetService);
  private readonly modalService = inject(ModalService);
  private readonly appReview = inject(AppReview);
  private readonly remoteConfig = inject(RemoteConfigService);
  private readonly log = inject(LoggingService);
  /** The customer service deletes an account that is no longer wanted. */
  protected readonly openContactModal = contactOpener();
  protected readonly privacyScreenService = inject(PrivacyScreenService);

  protected readonly account = pageAccount({ pageName: TrackingPageName.SETTINGS });
  protected readonly analyticsEnabled = toSignal(this.trackingStorage.trackingValueObservable, { requireSync: true });
  protected readonly devicePlatform = inject(Device).platform;
  protected readonly version = { appVersion: versionName, buildNumber };
  /** Names the remote configuration in use. */
  protected readonly remoteConfigEnv = toSignal(
    this.remoteConfig.follow(() => this.remoteConfig.getFirebaseValue<string>('remoteConfig')),
  );

  /** Only one of the two reports goes out: the one that falls into the time of consent. */
  protected async updateAnalyticsPreference(value: boolean, box: HTMLElement): Promise<void> {
    if (value === this.analyticsEnabled()) return;
    this.trackConsent(this.analyticsEnabled() ? 'disable' : 'enable');
    await this.trackingStorage.saveTrackingValue(value);
    if (value === this.analyticsEnabled()) return this.trackConsent(value ? 'enable' : 'disable');
    this.log.error('An error occured while persisting tracking value in secure storage');
    Object.assign(box, { checked: !value });
    await this.modalService.showError();
  }

  protected async updatePrivacyScreen(disabled: boolean, box: HTMLElement): Promise<void> {
    // a box that is set back tells of that too
    if (disabled === (this.privacyScreenService.privacyScreenDisabled === true)) return;
    if (await this.privacyScreenService.togglePrivacyScreen(disabled)) return;
    Object.assign(box, { checked: !disabled });
    await this.modalService.showError();
  }

  protected async openFeedback(): Promise<void> {
    try {
      await this.appReview.request();
      void this.trackingService.trackEvent(TrackingEvent.OPEN, {
        category: TrackingCategory.INTERACTION,
        journey_id: TrackingId.SETTINGS,
        element_id: TrackingId.EXTERNAL_REDIRECT,
        step_id: TrackingId.APPSTORE_FEEDBACK,
        tool_id: TrackingId.EXTERNAL_REDIRECT,
        link_path: this.devicePlatform === 'ios' ? TrackingId.APP_STORE_LINK : TrackingId.PLAY_STORE_LINK,
      });
    } catch (error) {
      this.log.error('Could not launch the review', error);
    }
  }

  protected async openLicenses(): Promise<void> {
    const sheet = import('./licenses.modal').then((m) => m.LicensesModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }

  /** A choice that the store does not hold has changed nothing. */
  protected async trackChanges(): Promise<void> {
    if (await this.loginStorage.getLoginOptionType()) await this.loginTracking.trackLogin();
    else this.log.error('An error occured while fetching login option from storage.');
  }

  private trackConsent(option: 'enable' | 'disable'): void {
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, {
      category: TrackingCategory.CONVERSION,
      journey_id: TrackingId.SETTINGS,
      element_id: TrackingId.TOGGLE,
      step_id: TrackingId.TRACKING_AGREEMENT,
      tool_id: TrackingId.TRACKING_AGREEMENT,
      option,
    });
  }
}
