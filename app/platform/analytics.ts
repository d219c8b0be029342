/*
 * Gives the app one way to report events and screens, whatever it runs on. The factory picks the
 * implementation once, when `Analytics` is first injected: the Firebase plugin on a device, or
 * posts to a local sandbox address elsewhere. Callers depend on the abstract class alone.
 */
import { Injectable } from '@angular/core';
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import { registerPlugin } from '@capacitor/core';
import { native } from './native';

/** Where reports of what users do go. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeAnalytics() : new SandboxAnalytics()) })
export abstract class Analytics {
  abstract setEnabled(enabled: boolean): Promise<void>;
  abstract logEvent(name: string, params: Record<string, unknown>): Promise<void>;
  abstract setScreen(name: string, screenClass: string): Promise<void>;
}

class NativeAnalytics extends Analytics {
  /** Registered by hand: the package would bring the cloud's whole web library. */
  private readonly plugin = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics');

  async setEnabled(enabled: boolean): Promise<void> {
    await this.plugin.setEnabled({ enabled });
  }

  async logEvent(name: string, params: Record<string, unknown>): Promise<void> {
    await this.plugin.logEvent({ name, params });
  }

  async setScreen(screenName: string, screenClassOverride: string): Promise<void> {
    await this.plugin.setCurrentScreen({ screenName, screenClassOverride });
  }
}

class SandboxAnalytics extends Analytics {
  /**
   * The tail of the queue: each report waits for the one before it and then takes its place.
   */
  private last: Promise<unknown> = Promise.resolve();

  /**
   * Nothing is switched here, so the sandbox reports whatever the setting.
   */
  async setEnabled(): Promise<void> {}

  logEvent(name: string, params: Record<string, unknown>): Promise<void> {
    return this.report({ name, params });
  }

  setScreen(screen: string, screenClass: string): Promise<void> {
    return this.report({ screen, screenClass });
  }

  /** One after the other: the phone's kit keeps their order, and requests side by side would not. */
  private async report(entry: object): Promise<void> {
    // Turned into text at once, so changes to `params` while the report waits don't reach it.
    const request = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(entry) };
    const send = () => fetch('/sandbox/analytics', request);
    // `send` stands for both outcomes, so a failed request doesn't hold up the next. If the first
    // of two reports fails, its own caller gets the rejection and the second is still sent.
    this.last = this.last.then(send, send);
    await this.last;
  }
}
