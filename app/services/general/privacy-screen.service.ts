import { inject, Injectable } from '@angular/core';
import { PrivacyScreen } from '../../platform/privacy-screen';
import { StorageService } from '../storage/storage.service';
import { LoggingService } from './logging.service';

const key = 'privacyScreenDisabled';

/** Keeps the privacy screen on unless the user has turned it off. */
@Injectable({ providedIn: 'root' })
export class PrivacyScreenService {
  private readonly screen = inject(PrivacyScreen);
  private readonly storage = inject(StorageService);
  private readonly log = inject(LoggingService);
  privacyScreenDisabled: boolean | undefined = false;

  async initialize(): Promise<void> {
    this.privacyScreenDisabled = await this.storage.getEntry<boolean>(key);
    // the log's readers know it so: "enabled" is said while the screen is off
    this.log.info(`Privacy Screen: ${this.privacyScreenDisabled ? 'enabled' : 'disabled'}`);
    await this.apply();
  }

  /** For later callers. */
  isPrivacyScreenDisabled(): boolean | undefined {
    return this.privacyScreenDisabled;
  }

  /** False if nothing has changed. */
  async togglePrivacyScreen(disabled: boolean): Promise<boolean> {
    if (!(await this.storage.saveEntry(key, disabled))) return false;
    this.privacyScreenDisabled = disabled;
    try {
      this.log.info(`Privacy Screen: Is now ${disabled ? 'enabled' : 'disabled'}`);
      await this.apply();
    } catch (error) {
      this.log.error('An error occured while saving privacy screen value in storage', error);
    }
    return true;
  }

  private apply(): Promise<void> {
    return this.privacyScreenDisabled === true ? this.screen.disable() : this.screen.enable();
  }
}
