/*
 * Decides what is seen at the start and begins the automatic sign-in once nothing stands in its
 * way. On entering, the page either turns on the start slides or sends the start signal itself.
 * The constructor listens for a start and then waits for a pending logout, the environment, the
 * maintenance state and a connection before it calls autoLoginUnasked. Independently of that,
 * customers can sign in through login or openWithBiometry.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal, type Type } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, distinctUntilChanged, filter, switchMap } from 'rxjs';
import { builtIn } from '../../environments';
import { Biometry, type BiometryKind } from '../../platform/biometry';
import { AuthenticationService } from '../../services/authentication/authentication.service';
import { LoginService } from '../../services/authentication/login.service';
import { EnvironmentProvider } from '../../services/config-providers/environment.provider';
import {
  chooseSlides,
  type StartSlide,
  StartSlideProvider,
} from '../../services/config-providers/start-slide.provider';
import { LookupService } from '../../services/contract/lookup.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { BrowserService } from '../../services/general/browser.service';
import { LoggingService } from '../../services/general/logging.service';
import { NetworkService } from '../../services/general/network.service';
import { randomString } from '../../services/general/random-string';
import { TrackingPageName } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { ModalService } from '../../services/modal/modal.service';
import { LoginStorageService } from '../../services/storage/login-storage.service';
import { StartSlideStorageService } from '../../services/storage/start-slide-storage.service';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { InformationBannerComponent } from '../../shell/information-banner/information-banner.component';
import { NuvraChatComponent } from '../../shell/live-chat/nuvra-chat.component';
import { versionName } from '../../version';

const source = '[src:app:pages:login.page]:';

/**
 * Two kinds share each icon. The type is Partial because a kind may have no entry, such as none;
 * biometryIcon then falls back to a general icon.
 */
const biometryIcons: Partial<Record<BiometryKind, string>> = {
  faceId: 'faceid',
  face: 'faceid',
  touchId: 'touchid',
  fingerprint: 'touchid',
};

/** The first screen, and where every logout ends. Signs returning customers in by itself. */
@Component({
  selector: 'app-login',
  imports: [
    BusyDirective,
    InformationBannerComponent,
    IonContent,
    IonFooter,
    NgComponentOutlet,
    NuvraChatComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'login.page.html',
  styleUrl: 'login.page.css',
})
export class LoginPage {
  private readonly loginService = inject(LoginService);
  private readonly authService = inject(AuthenticationService);
  private readonly lookupService = inject(LookupService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly networkService = inject(NetworkService);
  private readonly modalService = inject(ModalService);
  private readonly startSlideStorage = inject(StartSlideStorageService);
  private readonly trackingService = inject(TrackingService);
  private readonly biometry = inject(Biometry);
  private readonly log = inject(LoggingService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  protected readonly browserService = inject(BrowserService);
  private readonly startSlideProvider = inject(StartSlideProvider);
  protected readonly featureProvider = inject(FeatureProvider);

  protected readonly environment = builtIn.record.env;
  /**
   * No initial value is given, so this is undefined until the observable has emitted.
   */
  protected readonly loadingStatus = toSignal(this.loginService.loadingObservable);
  protected readonly biometryType = signal<BiometryKind>('none');
  protected readonly autoLoginEnabled = this.loginStorage.autoLoginEnabled;
  protected readonly startSlides = signal<StartSlide[]>([]);
  /** Loaded for those who see it: a first start. */
  protected readonly startSlide = signal<Type<unknown> | null>(null);
  /**
   * Set at the end of the first entry and not reset by this class, so the logo does not come back
   * on later entries of the same instance.
   */
  private readonly entered = signal(false);
  /** The first screen stays until it is known what follows: the login must not flash up before the slides. */
  protected readonly shown = computed(() =>
    this.startSlideProvider.showStartSlides() ? 'slides' : this.entered() ? 'login' : 'logo',
  );
  /** The page that a customer without a session asked for. */
  private readonly redirectRoute = this.router.currentNavigation()?.extras.state?.['targetUrl'] as string | undefined;
  /**
   * Begins while the page is being built, and therefore stands after the injected fields that
   * logout uses. mayAutoLogin awaits this promise; without a logout it is undefined and the wait
   * ends at once.
   */
  private readonly loggedOut = this.router.url.includes('/logout') ? this.logout() : undefined;

  constructor() {
    // An unhealthy backend counts as maintenance only while there is a connection. Offline, the
    // missing answer would say nothing about the backend.
    this.loginService.backendObservable
      .pipe(takeUntilDestroyed())
      .subscribe(
        (healthy) => !healthy && this.networkService.internetConnectivitySubject.value && this.openMaintenanceModal(),
      );
    // A new start replaces one that is still waiting, because switchMap drops the earlier chain.
    // As long as the maintenance state is undefined, combineLatest has nothing to emit. With
    // maintenance false and the connection going from false to true, only the second pair passes
    // the filter, so the sign-in begins when the device comes online. The chain stays open
    // afterwards: a connection that is lost and comes back asks for the sign-in again.
    this.loginService.startAutoLoginObservable
      .pipe(
        filter((start) => start),
        switchMap(() => this.mayAutoLogin()),
        switchMap(() =>
          combineLatest([
            this.modalService.maintenanceOngoing.pipe(filter((ongoing) => ongoing !== undefined)),
            this.networkService.internetConnectivitySubject.pipe(distinctUntilChanged()),
          ]),
        ),
        filter(([maintenance, online]) => !maintenance && online),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.loginService.autoLoginUnasked(this.redirectRoute));
  }

  /**
   * Ionic calls this at each entry, also when the page is kept and shown again, so the checks
   * belong here and not in the constructor. entered is set last: by then the slides are already
   * turned on if they are due, and shown goes from logo straight to slides.
   */
  async ionViewWillEnter(): Promise<void> {
    const introduce = await this.shouldShowStartSlides();
    this.lookupService.wkcId = '';
    this.autoLoginEnabled.set(await this.checkAutoLogin());
    // With slides, the start signal is left to StartSlideComponent, which sends it when they are
    // skipped. Sending it here as well would sign the customer in behind the slides.
    if (introduce) this.startSlideProvider.showStartSlides.set(true);
    else this.loginService.startAutoLoginSubject.next(true);
    this.entered.set(true);
  }

  ionViewDidEnter(): void {
    void this.trackingService.trackPage(TrackingPageName.LOGIN);
  }

  protected login(): Promise<void> {
    // The random string is made anew for each attempt, so the address is not reused from one login
    // to the next.
    return this.loginService.login(this.environmentProvider.environment.sCIAMLoginEndpiontPart1 + randomString());
  }

  protected openWithBiometry(): Promise<void> {
    return this.loginService.autoLogin();
  }

  protected biometryIcon(): string {
    // For example, faceId gives assets/icon/faceid-icon.svg and none gives
    // assets/icon/biometric-icon.svg.
    return `assets/icon/${biometryIcons[this.biometryType()] ?? 'biometric'}-icon.svg`;
  }

  /**
   * Gives true only when there are slides to show and their component has been loaded; both
   * signals are filled on the way. A failure at any step, the import included, gives false, so
   * that the sign-in goes on without slides.
   */
  private async shouldShowStartSlides(): Promise<boolean> {
    try {
      const seen = await this.startSlideStorage.getShownStartSlides();
      // nobody who knows this version waits for the list
      const sets = seen === versionName ? [] : await this.startSlideProvider.getStartSlides();
      // Set even when nothing was chosen, so that slides from an earlier entry do not remain.
      this.startSlides.set(chooseSlides(sets, seen));
      if (this.startSlides().length === 0) return false;
      this.startSlide.set((await import('./start-slide/start-slide.component')).StartSlideComponent);
      return true;
    } catch (error) {
      this.log.error(source, 'The start slides can not be shown', error); // a remote value of another form
      return false;
    }
  }

  /** Whether a kept login can be opened with a tap. */
  private async checkAutoLogin(): Promise<boolean> {
    try {
      const option = await this.loginStorage.getLoginOptionType();
      const tokens = await this.loginStorage.getLoginData();
      // Stored before the result is worked out, because biometryIcon reads it even if the answer
      // turns out to be false.
      this.biometryType.set((await this.biometry.check()).kind);
      // One access token is enough: with an empty one in sf and a filled one in ciam, a login
      // still counts as kept.
      const kept = tokens?.sf.accessToken || tokens?.ciam.accessToken;
      // All three conditions have to hold. A device without biometry or the option non-permanent
      // gives false even if a token is kept.
      return this.biometryType() !== 'none' && option !== 'non-permanent' && Boolean(kept);
    } catch (error) {
      // A failed check must not leave the loading state on or offer biometry. The customer can
      // then still sign in by hand.
      this.loginService.setLoadingStatus(false);
      this.biometryType.set('none');
      this.log.error(source, 'An error occured while checking auto login', error);
      return false;
    }
  }

  /** The address of a logout lies among the customer's pages, which have to go as well. */
  private async logout(): Promise<void> {
    await this.authService.logoutUser();
    await this.nav.navigateRoot('/login');
  }

  /**
   * The loading state comes first, since both waits can take time. The logout has to be over
   * before a sign-in begins, or the two would work on the same session at once.
   */
  private async mayAutoLogin(): Promise<void> {
    this.loginService.setLoadingStatus(true);
    await this.loggedOut;
    await this.environmentProvider.environmentReady;
  }

  private openMaintenanceModal(): Promise<void> {
    return this.modalService.showError(undefined, {
      title: 'MAINTENANCE.DESCRIPTION',
      subTitle: 'MAINTENANCE.TEXT',
      description: ' ',
      until: this.loginService.nextLogin,
    });
  }
}
