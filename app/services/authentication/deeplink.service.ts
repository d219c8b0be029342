/*
 * Carries out what an address of the app's scheme asks for. Fixed links are matched as a whole and
 * run their handler; anything else is tested as a provider's redirect, whose tokens count only if
 * their nonce equals the `loginNonce` of LoginService. A `ciam` answer replaces the earlier
 * customer's data, checks the backends and then either finishes the login or opens a second one at
 * `sf`, whose answer finishes it. LoginService holds the state between these steps: the nonce, the
 * first provider's tokens and whether a login is in progress.
 */
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AppIdProvider } from '../config-providers/app-id.provider';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { beginAnew } from '../general/begin-anew';
import { BrowserService } from '../general/browser.service';
import { LoggingService } from '../general/logging.service';
import { previousPage } from '../general/navigation';
import { NetworkService } from '../general/network.service';
import { randomString } from '../general/random-string';
import { TokenService } from '../general/token.service';
import { TrackingService } from '../general/tracking.service';
import { getURLParams, withoutParameters } from '../general/url-parts';
import { HomeMoveService } from '../home-move/home-move.service';
import { SheetService } from '../modal/sheet.service';
import { ProductSwitchService } from '../product-switch/product-switch.service';
import { ContractStorageService } from '../storage/contract-storage.service';
import { type Idp, type IdpTokens, LoginStorageService } from '../storage/login-storage.service';
import { AuthenticationService } from './authentication.service';
import { LoginService } from './login.service';

const source = '[src:app:services:authentication:deeplink.service]:';

/** Where the identity providers send the customer back to. */
const redirects: Record<Idp, string> = { ciam: 'dovezivor://auth/success', sf: 'dovezivor://auth/nx/success' };

/** What a redirect of an identity provider says. */
export interface RedirectTokens {
  isValid: boolean;
  tokens: IdpTokens;
}

const invalid: RedirectTokens = {
  isValid: false,
  tokens: { idToken: '', refreshToken: '', accessToken: '', expiryTime: 0 },
};

/** Receives every address of the app's own scheme. */
@Injectable({ providedIn: 'root' })
export class DeeplinkService {
  private readonly loginService = inject(LoginService);
  private readonly authService = inject(AuthenticationService);
  private readonly tokenService = inject(TokenService);
  private readonly browserService = inject(BrowserService);
  private readonly networkService = inject(NetworkService);
  private readonly sheetService = inject(SheetService);
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly homeMoveService = inject(HomeMoveService);
  private readonly trackingService = inject(TrackingService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly contractStorage = inject(ContractStorageService);
  private readonly appIdProvider = inject(AppIdProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly log = inject(LoggingService);

  private readonly fixedLinks: Record<string, () => Promise<void>> = {
    'dovezivor://mfa/success': () => this.handleMFADeepLink(),
    'dovezivor://mfa/cancel': () => this.browserService.closeInAppBrowser(),
    'dovezivor://pw/success': () => this.handleProductSwitchDeepLink(),
    'dovezivor://hm/success': () => this.handleHomeMoveDeepLink(),
    'dovezivor://pw/energiemix': () => this.handleEnergieMixDeepLink(),
  };

  async handleDeepLink(url: string): Promise<void> {
    this.log.debug(source, 'Triggered DeepLink:', withoutParameters(url));
    // Exact match, so a trailing slash or a parameter already makes a link unknown; `hasOwn` keeps
    // inherited names such as `toString` from matching.
    if (Object.hasOwn(this.fixedLinks, url)) return this.fixedLinks[url]!();
    // After a restart `loginNonce` is filled by `recall`; without this wait, the answer to a login
    // opened before would be refused.
    await this.loginService.recalled;
    const { ciam, sf } = this.handleAuthDeepLinks(url);
    // Must come before the browser closes: `followAnswer` marks the login as answered, otherwise
    // the closing would count as giving up and end the wait. A second delivery of the same
    // redirect ends here.
    if ((ciam.isValid || sf.isValid) && !this.loginService.followAnswer()) return;
    // Runs for refused and unknown addresses too, so that the login page becomes usable again.
    await this.browserService.closeInAppBrowser();
    if (ciam.isValid) await this.loginCiam(ciam.tokens);
    else if (sf.isValid) await this.loginSf(sf.tokens);
    this.log.info(
      source,
      `ciam: ${ciam.isValid}, ${ciam.tokens.expiryTime}; sf: ${sf.isValid}, ${sf.tokens.expiryTime}`,
    );
  }

  handleAuthDeepLinks(url: string): Record<Idp, RedirectTokens> {
    return { ciam: this.genericAuthDeepLinkHandler(url, 'ciam'), sf: this.genericAuthDeepLinkHandler(url, 'sf') };
  }

  /** Valid only as the answer to the login that the app opened last. */
  genericAuthDeepLinkHandler(url: string, idp: Idp): RedirectTokens {
    // Compared by its beginning, as the tokens follow behind the address. Neither redirect is the
    // beginning of the other, so at most one provider can be valid.
    if (!url.startsWith(redirects[idp])) return invalid;
    try {
      const idToken = getURLParams('id_token', url);
      const refreshToken = getURLParams('refresh_token', url);
      const accessToken = getURLParams('access_token', url);
      const payload = this.tokenService.parseJwt(idToken);
      const { loginNonce } = this.loginService;
      // An empty `loginNonce` means that no login is open, and would otherwise equal an empty
      // nonce in the token.
      if (!idToken || !refreshToken || !accessToken || !loginNonce || payload?.nonce !== loginNonce) return invalid;
      // `exp` counts seconds, the app milliseconds: 1,700,000,000 becomes 1,700,000,000,000.
      // Without `exp` the time is 0.
      const expiryTime = (payload.exp ?? 0) * 1000;
      return { isValid: true, tokens: { idToken, refreshToken, accessToken, expiryTime } };
    } catch {
      return invalid; // a parameter that can't be decoded
    }
  }

  /** The last steps of every login by hand. */
  async finishLoginProcess(): Promise<void> {
    // From here a repeated redirect fails the nonce check, and an automatic login still under way
    // sees that it was overtaken.
    this.loginService.loginNonce = '';
    this.authService.autoLoginHasExecuted = true; // there is nothing left to do by itself
    void this.browserService.closeInAppBrowser();
    this.trackingService.initialLoginTrack.next('INIT');
    // If the navigation fails, the wait still ends, but the error goes on to the caller and
    // `afterAuthProcess` is not run.
    try {
      // a dashboard that still waits for the accounts of the login before would wait for ever
      if (this.router.url === '/tabs/dashboard') await beginAnew(this.nav, '/tabs/dashboard');
      else await this.nav.navigateRoot('/tabs/dashboard', { state: {} });
    } finally {
      this.loginService.setLoadingStatus(false); // as long as the login page shows, another login could begin
    }
    await this.authService.afterAuthProcess();
  }

  async clearStorage(): Promise<void> {
    await this.loginStorage.removeLoginDataFromStorage();
    await this.contractStorage.removeContractSelection();
  }

  /** From now on the login takes the second factor. */
  async handleMFADeepLink(): Promise<void> {
    const sheet = await this.sheetService.getTop();
    await this.browserService.closeInAppBrowser();
    await sheet?.dismiss();
    await this.authService.logoutUser();
    await this.nav.navigateRoot('/login');
  }

  async handleProductSwitchDeepLink(): Promise<void> {
    if (await this.leaveFinishedFlow()) await this.productSwitchService.showProductSwitchSuccessModal();
  }

  async handleHomeMoveDeepLink(): Promise<void> {
    if (await this.leaveFinishedFlow()) await this.homeMoveService.showSuccessModal();
  }

  async handleEnergieMixDeepLink(): Promise<void> {
    await this.browserService.openUrlInBrowser('ENERGY_MIX');
  }

  /** False when no flow is open on the supplier's site: such a link comes from elsewhere, or a second time. */
  private async leaveFinishedFlow(): Promise<boolean> {
    const { productSwitchService, router } = this;
    if (productSwitchService.hideLeaveProductSwitchViewModal || !router.url.startsWith('/tabs/menu/iframe'))
      return false;
    // Set before the first `await`, so a second delivery during the navigation already gets false
    // and no second success sheet opens.
    productSwitchService.hideLeaveProductSwitchViewModal = true;
    await this.nav.navigateBack(previousPage(router));
    return true;
  }

  private async loginCiam(tokens: IdpTokens): Promise<void> {
    // Gets the new tokens too, so that a refresh token the earlier login shares with them is not
    // revoked.
    await this.authService.forgetEarlierLogin(tokens);
    await this.clearStorage();
    void this.tokenService.setTokens('ciam', tokens);
    await this.appIdProvider.getAppIdsFromFirebaseRemoteConfig();
    const backends = await this.loginService.checkBackends();
    // The session ended while the backends were asked; `checkBackends` has dealt with the waiting
    // state, so nothing is touched here.
    if (!backends) return;
    const { healthy, canUseApp, isNxMigrated } = backends;
    if (!healthy) return this.abandon();
    if (!canUseApp) {
      if (this.networkService.internetConnectivitySubject.value) void this.loginService.showMaintenance();
      return this.abandon();
    }
    // The tokens go along to be saved with the pending login, so the second answer can be
    // completed even if the phone ends the app in between.
    if (isNxMigrated) void this.loginService.login(this.sfAuthorizeAddress(), tokens);
    else await this.finishLoginProcess();
  }

  private async loginSf(tokens: IdpTokens): Promise<void> {
    const { firstLogin } = this.loginService;
    // Cleared because the next `login` revokes the refresh token of a `firstLogin` it still finds,
    // which would hit the session that begins here.
    this.loginService.firstLogin = undefined;
    if (firstLogin) void this.tokenService.setTokens('ciam', firstLogin);
    void this.tokenService.setTokens('sf', tokens);
    await this.finishLoginProcess();
  }

  private sfAuthorizeAddress(): string {
    // The random string has to become the value of `nonce`, because `login` reads it back from
    // this address to recognise the answer.
    return `${this.environmentProvider.environment.sfLoginEndpoint}${randomString()}&redirect_uri=${redirects.sf}`;
  }

  private async abandon(): Promise<void> {
    await this.browserService.closeInAppBrowser();
    // The closing alone doesn't end the wait once the login is answered; this call does, and it
    // removes the pending login.
    this.loginService.setLoadingStatus(false);
  }
}
