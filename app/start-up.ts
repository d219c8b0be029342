import { inject, Injectable, Injector } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter, interval, merge } from 'rxjs';
import { AppEvents } from './platform/app-events';
import { Device } from './platform/device';
import { ScreenFrame } from './platform/screen-frame';
import { followTextSize } from './platform/text-size';
import { AppVersionService } from './services/config-providers/app-version.service';
import { ChatConfigProvider } from './services/config-providers/chat-config.provider';
import { EnvironmentProvider } from './services/config-providers/environment.provider';
import { PrepaymentsProvider } from './services/config-providers/prepayments.provider';
import { TranslationProvider } from './services/config-providers/translation.provider';
import { UrlProvider } from './services/config-providers/url.provider';
import { DealService } from './services/deal/deal.service';
import { FeatureProvider } from './services/feature/feature.provider';
import { RemoteConfigService } from './services/firebase/remote-config.service';
import { lookAtClock } from './services/general/dates';
import { DeviceIntegrityService } from './services/general/device-integrity.service';
import { isNotingReading, reloadApp } from './services/general/navigation';
import { withoutParameters } from './services/general/url-parts';
import { LoggingService } from './services/general/logging.service';
import { NetworkService } from './services/general/network.service';
import { PrivacyScreenService } from './services/general/privacy-screen.service';
import { offlineReading } from './services/general/shared-reports';
import { injectTexts } from './services/general/texts';
import { TrackingEvent, TrackingId, TrackingPageNameByRoute } from './services/general/tracking-vocabulary';
import { TrackingService } from './services/general/tracking.service';
import { InformationBannerService } from './services/information-banner/information-banner.service';
import { KeptMetersService } from './services/meter/kept-meters.service';
import { ErrorModalProvider } from './services/modal/error-modal.provider';
import { ModalService } from './services/modal/modal.service';
import { ContractStorageService } from './services/storage/contract-storage.service';
import { MeterStorageService } from './services/storage/meter-storage.service';
import { SurveyService } from './services/survey/survey.service';
import { keepOutline } from './shell/outline';

declare global {
  interface Window {
    /** For whoever hands an address of the app's scheme over by hand. */
    handleOpenURL: (url: string) => void;
  }
}

/** Starts the app's work: listens to the phone, and brings the supplier's settings into force. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly text = injectTexts();
  private readonly injector = inject(Injector);
  private readonly urlProvider = inject(UrlProvider);
  private readonly translationProvider = inject(TranslationProvider);
  private readonly appVersionService = inject(AppVersionService);
  private readonly prepaymentsProvider = inject(PrepaymentsProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly errorModalProvider = inject(ErrorModalProvider);
  private readonly modalService = inject(ModalService);
  private readonly networkService = inject(NetworkService);
  private readonly privacyScreenService = inject(PrivacyScreenService);
  private readonly salesForceChatProvider = inject(ChatConfigProvider);
  private readonly trackingService = inject(TrackingService);
  private readonly contractStorageService = inject(ContractStorageService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly keptMeters = inject(KeptMetersService);
  private readonly informationBannerService = inject(InformationBannerService);
  private readonly dealService = inject(DealService);
  private readonly router = inject(Router);
  private readonly log = inject(LoggingService);
  /** The last offline sheet offered to note a reading, on this screen. */
  private showMeterReadButton = false;
  private screenNameToTrack = '';

  constructor() {
    this.initializeApp();
  }

  initializeApp(): void {
    const appEvents = inject(AppEvents);
    const frame = inject(ScreenFrame);
    const openUrl = (url: string) => void this.openUrl(url);
    appEvents.urlOpened.subscribe(openUrl);
    if (inject(Device).platform === 'android') void frame.keepStatusBarFree();
    void frame.useDarkStatusBarText();
    followTextSize();
    keepOutline();
    void frame.hideSplashScreen();
    void this.modalService.getInfoModalConfigFromFirebase(true);
    window.handleOpenURL = openUrl;
    inject(RemoteConfigService)
      .follow(() => this.fetchFirebaseVariables())
      .subscribe();
    appEvents.activeChanged.subscribe((active) => {
      if (active) void this.fetchFirebaseVariables();
      else this.survey().resetProperties();
    });
    merge(interval(60_000), appEvents.activeChanged).subscribe(lookAtClock); // a sleeping phone's timers sleep too
    this.log.debug('Device integrity:', inject(DeviceIntegrityService).check());
    const { internetConnectivitySubject, lastingConnectivity } = this.networkService;
    // until the break counts as one, it may itself have opened an error sheet
    let errorBefore = false;
    internetConnectivitySubject.subscribe((online) => {
      if (!online) errorBefore = this.modalService.modalVisible;
    });
    lastingConnectivity.subscribe((online) => {
      if (online) this.reportOfflineReading();
      else void this.showOffline(errorBefore);
    });
    void this.privacyScreenService.initialize();
  }

  /** Brings every remote setting into force, one after the other. */
  async fetchFirebaseVariables(): Promise<void> {
    void this.prepaymentsProvider.getBillingPlanConfigFromRemoteConfig();
    void this.informationBannerService.getRemoteInformationBannerConfig();
    this.environmentProvider.setEnvironmentFromRemoteConfig();
    this.salesForceChatProvider.chatSettings = await this.salesForceChatProvider.getChatSettings();
    await this.translationProvider.setTranslationsFromRemoteConfig();
    await this.urlProvider.setUrlForKey();
    await this.modalService.getInfoModalConfigFromFirebase(false);
    await this.modalService.getMaintenanceModalConfigFromFirebase();
    await this.featureProvider.fetchRemoteFeatures();
    this.survey();
    this.errorModalProvider.nuvraSupportConfig.set(await this.errorModalProvider.getNuvraSupportConfig());
    this.dealService.getDeals(true);
    void this.appVersionCheck();
  }

  async appVersionCheck(): Promise<void> {
    if (!(await this.appVersionService.checkMinAppVersion())) await this.modalService.openAppUpdateModal();
  }

  /** Made only once the feature flags are known: it reads its own when it comes to life. */
  private survey(): SurveyService {
    return this.injector.get(SurveyService);
  }

  private async openUrl(url: string): Promise<void> {
    const { DeeplinkService } = await import('./services/authentication/deeplink.service');
    await this.injector.get(DeeplinkService).handleDeepLink(url);
  }

  /** Without a connection a reading can be noted, if it is clear whose, and a meter on the phone still takes one today. */
  private async showOffline(errorBefore: boolean): Promise<void> {
    if (isNotingReading()) return; // she is doing so already, and starting the app anew would lose the reading
    const accounts = await this.contractStorageService.getNumberOfContracts();
    const lastReading = await this.meterStorage.getLastSubmittedMeterDate();
    const readToday = lastReading !== undefined && new Date(lastReading).toDateString() === new Date().toDateString();
    const path = withoutParameters(this.router.url);
    this.showMeterReadButton = accounts === 1 && !readToday && (await this.keptMeters.takeReading());
    this.screenNameToTrack = TrackingPageNameByRoute[path] ?? path;
    if (errorBefore && this.modalService.modalVisible) return;
    await this.modalService.showNoConnection({ showCloseLink: true, showMeterReadButton: this.showMeterReadButton });
  }

  /** Reports can only be sent now. */
  private reportOfflineReading(): void {
    if (!this.showMeterReadButton) return;
    this.showMeterReadButton = false;
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...offlineReading,
      step_id: TrackingId.METER_READ_ENTRY_MODAL,
      link_text: this.text('OFFLINE_METER.METER_BUTTON'),
      link_path: '/offline-meter',
      condition: this.screenNameToTrack,
    });
  }

  reportMissingPage(error: unknown): void {
    this.log.error('A page could not be opened', error);
    void this.modalService.showError(undefined, {
      reloadButton: true,
      reloadFunction: reloadApp,
      until: this.router.events.pipe(filter((event) => event instanceof NavigationEnd)),
    });
  }
}
