/*
 * Turns a phone's privacy screen on and off through a plugin; in a browser both calls resolve and
 * do nothing.
 */
import { Injectable } from '@angular/core';
import { native } from './native';

/** Hides the app's content in the phone's list of open apps, and from screenshots. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativePrivacyScreen() : new NoPrivacyScreen()) })
export abstract class PrivacyScreen {
  abstract enable(): Promise<void>;
  abstract disable(): Promise<void>;
}

class NativePrivacyScreen extends PrivacyScreen {
  /**
   * Loading begins when the service is created, and both methods await this one promise, so an
   * early call simply waits.
   */
  private readonly plugin = import('./start-plugins');

  async enable(): Promise<void> {
    await (await this.plugin).PrivacyScreen.enable();
  }

  async disable(): Promise<void> {
    await (await this.plugin).PrivacyScreen.disable();
  }
}

class NoPrivacyScreen extends PrivacyScreen {
  async enable(): Promise<void> {}
  async disable(): Promise<void> {}
}
