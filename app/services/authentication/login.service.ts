import { inject, Injectable, Injector } from '@angular/core';
import { BehaviorSubject, ReplaySubject } from 'rxjs';
import { ConditionalRouter } from '../contract/conditional-router.service';
import { HealthcheckService } from '../contract/healthcheck.service';
import { type ApplicationLookupResult, LookupService } from '../contract/lookup.service';
import { BrowserService } from '../general/browser.service';
import { getURLParams, reloadApp } from '../general/helper.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { TokenService } from '../general/token.service';
import { ModalService } from '../modal/modal.service';
import { SurveyService } from '../survey/survey.service';
import { AuthenticationService } from './authentication.service';

const source = '[src:app:services:authentication:login.service]: ';

interface Backends extends ApplicationLookupResult {
  healthy: boolean;
}

/** Starts logins by hand and signs returning customers in by itself. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly authService = inject(AuthenticationService);
  private readonly tokenService = inject(TokenService);
  private readonly lookupService = inject(LookupService);
  private readonly healthcheckService = inject(HealthcheckService);
  private readonly browserService = inject(BrowserService);
  private readonly conditionalRouter = inject(ConditionalRouter);
  private readonly modalService = inject(ModalService);
  private readonly resetService = inject(ResetService);
  private readonly injector = inject(Injector);
  private readonly log = inject(LoggingService);

  /** True when the login page should try to sign in by itself. */
  readonly startAutoLoginSubject = new BehaviorSubject(false);
  readonly startAutoLoginObservable = this.startAutoLoginSubject.asObservable();
  /** Whether the backends could be reached at the last sign-in. */
  readonly backendSubject = new ReplaySubject<boolean>(1);
  readonly backendObservable = this.backendSubject.asObservable();
  private readonly loading = new BehaviorSubject(true);
  readonly loadingObservable = this.loading.asObservable();
  /** Names the login that was opened last; only its answer is accepted. */
  loginNonce = '';

  constructor() {
    this.browserService.closedByUser.subscribe(() => this.setLoadingStatus(false));
  }

  setLoadingStatus(loading: boolean): void {
    this.loading.next(loading);
  }

  async login(authorizeAddress: string): Promise<void> {
    this.setLoadingStatus(true);
    this.loginNonce = getURLParams('nonce', authorizeAddress) ?? '';
    try {
      await this.browserService.openUrlInBrowser(authorizeAddress);
    } catch (error) {
      this.setLoadingStatus(false);
      this.log.error(source, 'Error while open url in Browser', error);
    }
  }

  /** Signs in with the tokens at hand and leads to `target`; else the login page stays. */
  async autoLogin(target?: string): Promise<void> {
    this.authService.autoLoginHasExecuted = true;
    let signedIn: boolean;
    try {
      signedIn = await this.authService.isAuthenticated();
    } catch (error) {
      this.log.warn(source, 'The kept login can not be renewed now', error);
      this.setLoadingStatus(false);
      return this.modalService.showError(undefined, {
        reloadButton: true,
        reloadFunction: reloadApp,
        showCloseLink: true,
      });
    }
    if (!signedIn) {
      this.setLoadingStatus(false);
      this.log.info(source, 'User doesnt have refresh token, presenting login screen.');
      return;
    }
    this.setLoadingStatus(true);
    const backends = await this.checkBackends();
    if (!backends) return;
    const usable = await this.judge(backends);
    this.setLoadingStatus(false);
    if (!usable) return this.resetSurvey();
    // a login by hand that the backends had stopped ends here
    if (this.resetService.loggedOut) this.resetService.login();
    this.conditionalRouter.setTargetRoute(target);
    await this.conditionalRouter.initialRedirect(target);
  }

  /** Where the customer lives, and whether that can be reached. Nothing if the session has ended meanwhile. */
  async checkBackends(): Promise<Backends | undefined> {
    const sessionEnded = this.tokenService.watchSession();
    const found = await this.lookupService.applicationLookup();
    const healthy = !sessionEnded() && (await this.healthcheckService.checkBackendHealth());
    if (sessionEnded()) {
      // with the next customer's tokens in place, the wait is theirs
      if (!this.tokenService.getIdp()) this.setLoadingStatus(false);
      return undefined;
    }
    this.backendSubject.next(healthy);
    return { ...found, healthy };
  }

  /** Tells the customer why the app can't be used, and answers false then. */
  private async judge({ healthy, canUseApp, isNxMigrated }: Backends): Promise<boolean> {
    if (healthy && canUseApp) return !isNxMigrated || this.tokenService.getTokens().sf.idToken !== '';
    await this.browserService.closeInAppBrowser();
    if (healthy) void this.showMaintenance();
    return false;
  }

  /** Nobody is signed in whom a survey could be about. */
  private resetSurvey(): void {
    this.injector.get(SurveyService).resetProperties();
  }

  showMaintenance(): Promise<void> {
    return this.modalService.showError(undefined, {
      title: 'MAINTENANCE.DESCRIPTION',
      subTitle: 'MAINTENANCE.TEXT',
      withContact: false,
    });
  }
}
