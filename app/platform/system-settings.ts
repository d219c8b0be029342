/*
 * Opens the place where the user decides what this app may do: on a phone the system's own
 * settings, in a browser a sandbox page shown through the in-app browser.
 */
import { inject, Injectable } from '@angular/core';
import { InAppBrowser } from './in-app-browser';
import { native } from './native';

/** The phone's own settings. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (native ? new NativeSystemSettings() : new SimulatedSystemSettings()),
})
export abstract class SystemSettings {
  /** The page on which the user says what this app may do. */
  abstract openAppPage(): Promise<void>;
}

class NativeSystemSettings extends SystemSettings {
  async openAppPage(): Promise<void> {
    // Loaded only when the page is asked for, so the start doesn't wait for this package.
    const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings');
    await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App });
  }
}

class SimulatedSystemSettings extends SystemSettings {
  private readonly browser = inject(InAppBrowser);

  openAppPage(): Promise<void> {
    return this.browser.open('/sandbox/device/settings');
  }
}
