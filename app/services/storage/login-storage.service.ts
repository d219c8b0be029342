import { inject, Injectable, signal } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import { LoggedStore } from './logged-store';
import { StorageService } from './storage.service';

const source = '[src:app:services:storage:login-storage.service]: ';

/** The tokens of one identity provider. Empty texts and 0 mean none. */
export interface IdpTokens {
  idToken: string;
  refreshToken: string;
  accessToken: string;
  /** In ms since 1970. */
  expiryTime: number;
}

export type Idp = 'ciam' | 'sf';
export type TokenRecord = Record<Idp, IdpTokens>;

/** A login by hand whose answer is still to come. */
export interface PendingLogin {
  nonce: string;
  /** In ms since 1970. */
  opened: number;
  /** What the first provider has answered, while the second one is asked. */
  ciam?: IdpTokens;
}

/** How a login is kept on the phone. */
export type LoginOption = 'biometric' | 'permanent' | 'non-permanent';

/** The login as it outlives the app's run, if the customer wants that. */
@Injectable({ providedIn: 'root' })
export class LoginStorageService {
  private readonly storage = inject(StorageService);
  private readonly store = new LoggedStore(source);
  private readonly log = inject(LoggingService);
  readonly tokenKey = 'DoveZIVOR';
  readonly loginOptionKey = 'LoginOption';
  readonly clientIdKey = 'DoveZIVORClientId';
  readonly contractKey = 'DoveZIVORContractAccount';
  readonly customerTypeKey = 'DoveZIVORCustomerType';
  readonly pendingLoginKey = 'DoveZIVORPendingLogin';
  readonly refreshProperty = 'refresh_token';
  /** The login may be kept and is opened with a finger or a face. */
  biometryAllowed = false;
  /** The login may be kept and is opened without a check. */
  permanentLoginAllowed = false;
  /** The login page offers to open the kept login. */
  readonly autoLoginEnabled = signal(false);

  /** From now on no login is kept, and none is offered. */
  forgetChoice(): void {
    this.biometryAllowed = this.permanentLoginAllowed = false;
    this.autoLoginEnabled.set(false);
  }

  checkIfLoginDataExists(): Promise<boolean> {
    return this.storage.checkIfEntryExistsInKeychain(this.tokenKey);
  }

  getLoginOptionType(): Promise<LoginOption | undefined> {
    return this.store.get(this.loginOptionKey, 'Error while fetching login type (permanent, biometric, etc.)');
  }

  async setLoginOptionType(option: LoginOption): Promise<void> {
    this.permanentLoginAllowed = option === 'permanent';
    this.biometryAllowed = option === 'biometric';
    await this.store.save(this.loginOptionKey, option, `Could not save login-option entry: ${option}`);
  }

  /** Keeps the tokens if the customer's choice allows it; false if they were not kept. */
  async storeLoginData(record: TokenRecord): Promise<boolean> {
    const kept = this.biometryAllowed || this.permanentLoginAllowed;
    const option: LoginOption = this.biometryAllowed ? 'biometric' : kept ? 'permanent' : 'non-permanent';
    const saved =
      (!kept || (await this.storage.saveEntry(this.tokenKey, record))) &&
      (await this.storage.saveEntry(this.loginOptionKey, option));
    if (!saved) this.log.error(source, 'Error while storing login data');
    return kept && saved;
  }

  getLoginData(): Promise<TokenRecord | undefined> {
    return this.store.get(this.tokenKey, 'Error while fetching token data');
  }

  /** For later callers. */
  async deleteToken(): Promise<void> {
    this.biometryAllowed = this.permanentLoginAllowed = false;
    if (await this.store.remove(this.tokenKey, 'Error while deleting token from the storage'))
      this.log.debug(source, 'Refresh Token deleted from keychain successfully');
  }

  /** The phone may end the app while the provider's page is open. */
  async savePendingLogin(login: PendingLogin): Promise<void> {
    await this.store.save(this.pendingLoginKey, login, 'The login would not outlast the end of the app');
  }

  async removePendingLogin(): Promise<void> {
    await this.store.remove(this.pendingLoginKey, 'Error while deleting the pending login');
  }

  /** Hands it out once. */
  async takePendingLogin(): Promise<PendingLogin | undefined> {
    const login = await this.store.get<PendingLogin>(this.pendingLoginKey, 'Error while fetching the pending login');
    if (login) await this.removePendingLogin();
    return login;
  }

  async removeLoginDataFromStorage(): Promise<void> {
    const { tokenKey, contractKey, loginOptionKey, clientIdKey, customerTypeKey, pendingLoginKey } = this;
    const keys = [tokenKey, contractKey, loginOptionKey, clientIdKey, customerTypeKey, pendingLoginKey];
    const stored = await this.storage.getStoredKeys();
    const removed: boolean[] = [];
    for (const key of keys.filter((name) => stored.includes(name))) removed.push(await this.storage.deleteEntry(key));
    if (removed.includes(false)) return this.log.warn(source, 'Error while deleting biometrical data');
    this.log.info(
      source,
      'Refresh Token and Contract-Account deleted from storage. The following keys still exist:',
      await this.storage.getStoredKeys(),
    );
    this.log.info(source, 'Keychain deleted sucessfully');
  }
}
