import { inject, Injectable, Injector } from '@angular/core';
import { BehaviorSubject, filter, ReplaySubject, skip } from 'rxjs';
import { ConditionalRouter } from '../contract/conditional-router.service';
import { HealthcheckService } from '../contract/healthcheck.service';
import { type ApplicationLookupResult, LookupService } from '../contract/lookup.service';
import { BrowserService } from '../general/browser.service';
import { LoggingService } from '../general/logging.service';
import { isNotingReading, reloadApp } from '../general/navigation';
import { ResetService } from '../general/reset.service';
import { TokenService } from '../general/token.service';
import { getURLParams } from '../general/url-parts';
import { ModalService } from '../modal/modal.service';
import { type IdpTokens, LoginStorageService } from '../storage/login-storage.service';
import { SurveyService } from '../survey/survey.service';
import { AuthenticationService } from './authentication.service';

const source = '[src:app:services:authentication:login.service]: ';

/** Milliseconds that a login by hand may take if the phone ends the app meanwhile. */
const patience = 15 * 60_000;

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
  private readonly loginStorage = inject(LoginStorageService);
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
  /** Another login is under way: what was said of the last one no longer holds. */
  readonly nextLogin = this.loading.pipe(skip(1), filter(Boolean));
  /** Names the login that was opened last; only its answer is accepted. */
  loginNonce = '';
  /** The login whose answer was taken last, by its nonce: one redirect can be delivered twice. */
  private answered?: string;
  /** A login by hand: its page is open, or its provider has answered. */
  private byHand?: 'open' | 'answered';
  /** The automatic login that is under way: whoever asks for another gets this one. */
  private running?: Promise<void>;
  /** What the first provider answered to a login whose second one the app did not live to see. */
  firstLogin?: IdpTokens;
  /** Comes when a login is known that was open when the phone ended the app. */
  readonly recalled = this.recall();

  constructor() {
    this.browserService.closed.subscribe(() => this.byHand !== 'answered' && this.setLoadingStatus(false));
  }

  setLoadingStatus(loading: boolean): void {
    if (!loading && this.byHand) {
      this.byHand = undefined;
      void this.loginStorage.removePendingLogin();
    }
    this.loading.next(loading);
  }

  /** The second provider's page comes with what the first one has answered. */
  async login(authorizeAddress: string, ciam?: IdpTokens): Promise<void> {
    this.byHand = 'open';
    this.setLoadingStatus(true);
    await this.recalled;
    const nonce = getURLParams('nonce', authorizeAddress) ?? '';
    this.loginNonce = nonce;
    this.tokenService.revoke('ciam', this.firstLogin?.refreshToken); // that login was given up
    this.firstLogin = undefined;
    await this.loginStorage.savePendingLogin({ nonce, opened: Date.now(), ciam });
    try {
      await this.browserService.openUrlInBrowser(authorizeAddress);
    } catch (error) {
      this.setLoadingStatus(false);
      this.log.error(source, 'Error while open url in Browser', error);
    }
  }

  /** The provider has answered: from now on its page may close. False for an answer that was taken before. */
  followAnswer(): boolean {
    if (this.answered === this.loginNonce) return false;
    this.answered = this.loginNonce;
    this.byHand = 'answered';
    this.setLoadingStatus(true);
    return true;
  }

  /** What the app does by itself, but never behind a login by hand: that may be somebody else's. */
  async autoLoginUnasked(target?: string): Promise<void> {
    // a browser outside the app does not tell that it was left
    if (this.byHand === 'open') this.loading.next(false);
    if (this.byHand) return;
    // when the phone asks for a finger or a face, the app is left and comes back: a refusal must not bring the next question
    const refused = this.loginStorage.biometryAllowed && !this.tokenService.getIdp();
    if (refused && !this.running) this.loading.next(false);
    else await this.autoLogin(target);
  }

  /** Signs in with the tokens at hand and leads to `target`; else the login page stays. */
  autoLogin(target?: string): Promise<void> {
    return (this.running ??= this.signInByItself(target).finally(() => (this.running = undefined)));
  }

  private async signInByItself(target?: string): Promise<void> {
    this.authService.autoLoginHasExecuted = true;
    await this.recalled;
    const { loginNonce } = this;
    const overtaken = () => loginNonce !== this.loginNonce || this.byHand === 'answered';
    let signedIn: boolean;
    try {
      signedIn = await this.authService.isAuthenticated();
    } catch (error) {
      if (overtaken()) return;
      this.log.warn(source, 'The kept login can not be renewed now', error);
      this.setLoadingStatus(false);
      if (isNotingReading()) return; // that needs no login, and starting the app anew would lose the reading
      return this.modalService.showError(undefined, {
        reloadButton: true,
        reloadFunction: reloadApp,
        showCloseLink: true,
        until: this.nextLogin,
      });
    }
    if (overtaken()) return;
    if (!signedIn) {
      this.setLoadingStatus(false);
      this.log.info(source, 'User doesnt have refresh token, presenting login screen.');
      return;
    }
    this.setLoadingStatus(true);
    const backends = await this.checkBackends();
    if (!backends || overtaken()) return;
    const usable = await this.judge(backends);
    this.setLoadingStatus(false);
    if (!usable) return this.resetSurvey();
    // a login by hand that the backends or the connection had stopped ends here
    if (this.resetService.loggedOut) this.resetService.login();
    if (isNotingReading()) return;
    this.conditionalRouter.setTargetRoute(target);
    await this.conditionalRouter.initialRedirect(target);
    if (this.answered !== this.loginNonce) return;
    this.loginNonce = '';
    await this.authService.afterAuthProcess();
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

  private async recall(): Promise<void> {
    const pending = await this.loginStorage.takePendingLogin();
    if (!pending) return;
    if (Date.now() - pending.opened > patience) return this.tokenService.revoke('ciam', pending.ciam?.refreshToken);
    this.loginNonce = pending.nonce;
    this.firstLogin = pending.ciam;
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
      until: this.nextLogin,
    });
  }
}
