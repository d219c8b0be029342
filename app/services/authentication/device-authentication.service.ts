/*
 * Finds out whether the phone can protect a kept login, and has its holder confirm who they are.
 * `openLoginOptionModal` first runs the passcode or storage check and passes the result to the
 * sheet as `saveAllowed`; `authenticate` prompts unless the login is kept permanently. A declined
 * or failed prompt comes back as false rather than as an error.
 */
import { inject, Injectable } from '@angular/core';
import { Biometry, type BiometryPrompt } from '../../platform/biometry';
import { Device } from '../../platform/device';
import { PinCheck } from '../../platform/pin-check';
import { LoggingService } from '../general/logging.service';
import { injectTexts } from '../general/texts';
import { type Sheet, SheetService } from '../modal/sheet.service';
import { LoginStorageService } from '../storage/login-storage.service';
import { StorageService } from '../storage/storage.service';

const source = '[src:app:services:authentication:device-authentication.service]:';

/** Asks the phone who holds it. */
@Injectable({ providedIn: 'root' })
export class DeviceAuthenticationService {
  private readonly device = inject(Device);
  private readonly pinCheck = inject(PinCheck);
  private readonly biometry = inject(Biometry);
  private readonly storage = inject(StorageService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly sheetService = inject(SheetService);
  private readonly text = injectTexts();
  private readonly log = inject(LoggingService);
  /** The sheet that follows a login, from the moment at which the phone is asked whether it can keep one. */
  loginOptionModal?: Promise<Sheet>;

  /** Whether the phone has a passcode; asked on iOS only. Without one a login can't be kept. */
  async isPinSet(): Promise<boolean | undefined> {
    await this.device.ready;
    if (this.device.platform !== 'ios') return undefined;
    try {
      // Rejects when there is no passcode; any other failure is taken the same way and stores
      // `non-permanent` as the login option.
      await this.pinCheck.isPinSetup();
      this.log.debug(source, 'Pin is set: ', true);
      return true;
    } catch (error) {
      this.log.debug(source, 'No pin set: ', error);
      void this.storage.saveEntry(this.loginStorage.loginOptionKey, 'non-permanent');
      return false;
    }
  }

  async canKeepLogin(): Promise<boolean> {
    // `??` and not `||`: false from iOS is final, and only undefined, on another platform, passes
    // the question to the storage.
    return (await this.isPinSet()) ?? this.storage.checkIfStorageExists();
  }

  async checkIfBiometryAvailable(): Promise<boolean> {
    const { available, kind, code } = await this.biometry.check();
    if (available) this.log.debug(source, 'Biometric enabled with statuscode: ', kind);
    else this.log.debug(source, 'Biometric login not available: ', code);
    return available;
  }

  /** Whether the user passed the check; nothing if the kept login needs none. */
  async authenticate(): Promise<boolean | undefined> {
    if (this.loginStorage.permanentLoginAllowed) {
      this.log.debug(source, 'permanent login is active');
      return undefined;
    }
    const prompt = {
      title: this.text('global.BIOMETRIC_POPUP_TITLE'),
      text: this.text('global.TouchIdLogin'),
    };
    const cancelText = this.text('global.CANCEL');
    const { platform } = this.device;
    // iOS gets one prompt that also accepts the passcode. Android first gets a prompt without the
    // passcode but with a cancel text, and if that fails, a second one that allows the passcode
    // and has no cancel text: a declined finger followed by the right passcode gives `false ||
    // true`, so true. Elsewhere there is only the first prompt.
    const passed =
      (await this.verify({ ...prompt, cancelText, allowDeviceCredential: platform === 'ios' })) ||
      (platform === 'android' && (await this.verify({ ...prompt, allowDeviceCredential: true })));
    this.log.debug(source, `User authentication was ${passed ? 'succesful' : 'not successful'}`);
    return passed;
  }

  /** Asks how the login is to be kept. Only an answer closes the sheet. */
  async openLoginOptionModal(): Promise<void> {
    this.log.debug(source, 'Asking user if he wants to use biometric auth');
    this.loginOptionModal = this.showLoginOptions();
    try {
      await this.loginOptionModal;
    } catch (error) {
      // Cleared so that nobody goes on to wait for a rejected promise; the caller doesn't learn of
      // the failure.
      this.loginOptionModal = undefined;
      this.log.error(source, 'Permanent save of data not avaiable!', error);
    }
  }

  private async showLoginOptions(): Promise<Sheet> {
    const inputs = { saveAllowed: await this.canKeepLogin() };
    // The import starts only after `canKeepLogin` has answered, and `open` receives it as a
    // promise.
    const sheet = import('../../shell/login-options/login-options.modal').then((m) => m.LoginOptionsModal);
    const options = { inputs, fullScreen: true, swipeToClose: false, backdropDismiss: false };
    return this.sheetService.open(sheet, options);
  }

  private async verify(prompt: BiometryPrompt): Promise<boolean> {
    try {
      await this.biometry.verify(prompt);
      return true;
    } catch {
      return false;
    }
  }
}
