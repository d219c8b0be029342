/*
 * Shows the ways to keep a login and writes the customer's choice to the phone's store. On
 * creation it asks what the phone allows, then reads the stored option, and only then reports
 * itself as loaded. A later choice changes the signal at once and joins a chain of promises, so
 * that the writes run one after another. Each write is read back, and the shown option returns to
 * the stored one if the two disagree. A parent can await the chain or listen to the output.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Device } from '../../platform/device';
import { DeviceAuthenticationService } from '../../services/authentication/device-authentication.service';
import { UrlProvider } from '../../services/config-providers/url.provider';
import { BrowserService } from '../../services/general/browser.service';
import { TokenService } from '../../services/general/token.service';
import { ModalService } from '../../services/modal/modal.service';
import { type LoginOption, LoginStorageService } from '../../services/storage/login-storage.service';

/** Lets the customer choose how the phone keeps the login. */
@Component({
  selector: 'login-options',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'login-options.component.html',
  styles: `
    nuvra-ui-accordion {
      display: block;
      margin-top: var(--nuvra-padding);
    }
  `,
})
export class LoginOptionsComponent {
  private readonly deviceAuthentication = inject(DeviceAuthenticationService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly tokenService = inject(TokenService);
  private readonly modalService = inject(ModalService);
  private readonly urlProvider = inject(UrlProvider);
  /**
   * Two keys exist, so every platform other than ios gets the Android help.
   */
  private readonly touchIdKey = inject(Device).platform === 'ios' ? 'IOS_TOUCH_ID' : 'ANDROID_FINGERPRINT';
  protected readonly browserService = inject(BrowserService);
  /** The maker's help on unlocking the phone by finger or face. */
  protected readonly touchIdLink = computed(() => this.urlProvider.getUrlForKey(this.touchIdKey).url);
  protected readonly isBiometryAllowed = signal(false);
  protected readonly saveAllowed = signal(false);
  protected readonly loginOptionType = signal<LoginOption | undefined>(undefined);
  readonly loginOptionLoaded = signal(false);
  /** After each choice, once it is stored. */
  readonly onChange = output();
  /** Comes when all choices so far are in the phone's store. */
  stored = Promise.resolve();

  constructor() {
    void this.initLoginOptions();
  }

  /** A choice waits for the one before: the last one counts. */
  protected updateLoginPreference(chosen: string, group: HTMLElement): void {
    const option = chosen as LoginOption;
    if (option === this.loginOptionType()) return; // the group echoes what it is given
    this.loginOptionType.set(option);
    this.stored = this.stored.then(() => this.store(option, group));
  }

  private async initLoginOptions(): Promise<void> {
    await this.checkAllowedLoginOptions();
    this.loginOptionType.set(await this.loginStorage.getLoginOptionType());
    this.loginOptionLoaded.set(true);
  }

  private async checkAllowedLoginOptions(): Promise<void> {
    // Started before the other check and awaited after it, so that both run side by side. The
    // catch is attached at once: a failed check counts as no biometry and does not stop the
    // loading.
    const biometry = this.deviceAuthentication.checkIfBiometryAvailable().catch(() => false);
    this.saveAllowed.set(await this.deviceAuthentication.canKeepLogin());
    this.isBiometryAllowed.set(await biometry);
  }

  private async store(option: LoginOption, group: HTMLElement): Promise<void> {
    if (option === 'non-permanent') await this.loginStorage.removeLoginDataFromStorage();
    await this.loginStorage.setLoginOptionType(option);
    if (option !== 'non-permanent') await this.loginStorage.storeLoginData(this.tokenService.getTokens());
    const stored = await this.loginStorage.getLoginOptionType();
    const kept = await this.loginStorage.checkIfLoginDataExists();
    // Login data must be gone for 'non-permanent' and present for the other options. With
    // 'non-permanent' and data still there, true === true reports an error; with another option
    // and data there, true === false passes.
    if (stored !== option || kept === (option === 'non-permanent')) {
      // The signal goes first: when the group echoes its new value, updateLoginPreference finds it
      // equal and stores nothing.
      this.loginOptionType.set(stored);
      Object.assign(group, { value: stored });
      void this.modalService.showError();
    }
    // Comes after a choice that did not hold, too, and carries no value that tells the two apart.
    this.onChange.emit();
  }
}
