/*
 * Decides whether somebody is signed in, first by the token in memory and then by a login kept in
 * the secure store. A kept login comes back only after its option, the phone's passcode and, where
 * chosen, biometry have been checked. Signing out and preparing a login by hand both clear the
 * tokens in memory, and a restore that is under way notices a new session and gives up. The reset
 * service's logged-out state keeps a login that is being removed from returning.
 */
import { inject, Injectable } from '@angular/core';
import { Device } from '../../platform/device';
import { LoginNotRenewed } from '../general/answers';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { TokenService } from '../general/token.service';
import { isStringValid } from '../general/usable-data';
import { ContractStorageService } from '../storage/contract-storage.service';
import { type IdpTokens, LoginStorageService } from '../storage/login-storage.service';
import { MeterStorageService } from '../storage/meter-storage.service';
import { TrackingStorageService } from '../storage/tracking-storage.service';
import { DeviceAuthenticationService } from './device-authentication.service';

const source = '[src:app:services:authentication:authentication.service]: ';

/** Whether somebody is signed in; brings a kept login back, and signs out. */
@Injectable({ providedIn: 'root' })
export class AuthenticationService {
  private readonly tokenService = inject(TokenService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly contractStorage = inject(ContractStorageService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly trackingStorage = inject(TrackingStorageService);
  private readonly deviceAuthService = inject(DeviceAuthenticationService);
  private readonly resetService = inject(ResetService);
  private readonly device = inject(Device);
  private readonly log = inject(LoggingService);
  /**
   * Set from outside. Until it is true, AuthGuard sends even a signed-in user to the login page,
   * along with the address that was wanted.
   */
  autoLoginHasExecuted = false;

  /** Fails with `LoginNotRenewed` while somebody is signed in, but without a token that serves. */
  async isAuthenticated(): Promise<boolean> {
    try {
      await this.device.ready;
      const idp = this.tokenService.getIdp();
      if (idp && isStringValid(await this.tokenService.getToken(idp, 'id'))) return true;
      // The store's answer may also be undefined, which counts as not signed in.
      return (await this.checkForTokensInStorage()) === true;
    } catch (error) {
      // Passed on instead of answered with false: the user is still signed in, and AuthGuard takes
      // a failure as such.
      if (error instanceof LoginNotRenewed) throw error;
      this.log.debug(source, 'No access token available');
      return false;
    }
  }

  /**
   * False means that nothing may be restored now, undefined that no option for keeping the login
   * was chosen.
   */
  async checkForTokensInStorage(): Promise<boolean | undefined> {
    if (this.resetService.loggedOut) return false; // what is still there is being removed
    const option = await this.loginStorage.getLoginOptionType();
    // Only a plain false from the passcode check stops the restore; an unclear answer lets it go
    // on.
    if (option !== 'non-permanent' && (await this.deviceAuthService.isPinSet()) === false) return false;
    return option === 'permanent' || option === 'biometric' ? this.setTokenFromSecureStorage() : undefined;
  }

  async setTokenFromSecureStorage(): Promise<boolean> {
    try {
      if (!(await this.checkForPermanentLogin())) return false;
      // The flag was set just before by checkForPermanentLogin, so the finger or face is asked for
      // before the tokens are read.
      if (this.loginStorage.biometryAllowed && !(await this.deviceAuthService.authenticate())) return false;
      // Taken before the store is read, so that a login by hand during the reading is noticed.
      const sessionEnded = this.tokenService.watchSession();
      const kept = await this.loginStorage.getLoginData();
      if (sessionEnded()) return false; // somebody signs in by hand
      // tokens that arrived meanwhile are the newer ones
      if (!this.tokenService.getIdp()) void this.tokenService.setTokens('all', kept);
      // Having kept tokens is not enough: the answer is yes only if a usable id token comes out of
      // them.
      return isStringValid(await this.tokenService.getToken(this.tokenService.getIdp(), 'id'));
    } catch (error) {
      if (error instanceof LoginNotRenewed) throw error;
      return false;
    }
  }

  async checkForPermanentLogin(): Promise<boolean | undefined> {
    await this.device.ready;
    this.log.debug(
      source,
      'Check if user is already authenticated. If there is no token in the SecureStorage, the user could not be logged in',
    );
    try {
      if (!(await this.loginStorage.checkIfLoginDataExists())) return false;
      const option = await this.loginStorage.getLoginOptionType();
      const biometry = await this.deviceAuthService.checkIfBiometryAvailable();
      // Somebody who chose biometry and later switched it off on the phone lands in the catch
      // below: the option falls back to non-permanent and the kept login is removed.
      if (option === 'biometric' && !biometry)
        throw new Error('Device does not provide a biometric authentication method');
      // These flags are only ever switched on here; logoutUser switches them off.
      this.loginStorage.biometryAllowed ||= option === 'biometric';
      this.loginStorage.permanentLoginAllowed ||= option === 'permanent';
      return option === 'biometric' || option === 'permanent';
    } catch (error) {
      this.log.debug(source, 'Error while automatic login:', error);
      // Neither call is awaited. The undefined returned below makes setTokenFromSecureStorage
      // answer false.
      void this.loginStorage.setLoginOptionType('non-permanent');
      void this.logoutUser();
      return undefined;
    }
  }

  /** The one way out of a session. Where the user goes then is the caller's concern. */
  async logoutUser(): Promise<void> {
    this.loginStorage.biometryAllowed = false;
    this.loginStorage.permanentLoginAllowed = false;
    // Comes before the first await, because checkForTokensInStorage looks at this state: a request
    // arriving during the slow removals below must not restore the login.
    this.resetService.logout();
    // Begun while the tokens are still held, but awaited only after they are cleared, so memory is
    // empty while the revocation runs.
    const revoked = this.tokenService.revokeOAuthTokens();
    this.tokenService.clearTokens();
    await revoked;
    await this.loginStorage.removeLoginDataFromStorage();
    await this.contractStorage.removeContractSelection();
    await this.meterStorage.removeAll();
  }

  /** What precedes a login by hand: it may be another customer's, who has chosen and agreed to nothing yet. */
  async forgetEarlierLogin({ refreshToken }: IdpTokens): Promise<void> {
    // A reset is needed only if there was a login, in memory or in the store; a first login on a
    // new phone skips it.
    if (this.tokenService.getIdp() || (await this.loginStorage.checkIfLoginDataExists())) this.resetService.logout();
    const revoked = this.tokenService.revokeOAuthTokens(refreshToken);
    this.tokenService.clearTokens();
    this.loginStorage.forgetChoice();
    await revoked;
    await this.trackingStorage.removeTrackingValue();
  }

  /** What follows every login by hand. */
  async afterAuthProcess(): Promise<void> {
    this.resetService.login();
    // Without a passcode there is no point in offering to keep the login: checkForTokensInStorage
    // would refuse to restore it.
    if ((await this.deviceAuthService.isPinSet()) === false) return;
    // Login data in the store means that the choice has been made already, so the customer is not
    // asked again.
    if (await this.loginStorage.checkIfLoginDataExists()) {
      this.log.debug(source, 'Tokens already set. User accepted a persistent login method');
      return;
    }
    this.log.debug(source, 'No tokens set. Presenting loginOptionModal');
    await this.loginStorage.removeLoginDataFromStorage(); // nothing is chosen yet
    // a customer without an account is signed out again by now
    if (this.tokenService.getIdp()) await this.deviceAuthService.openLoginOptionModal();
  }
}
