import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import type { DeviceInfo } from '@capacitor/device';
import { native } from './native';
import { simulatedPhone, simulatedPhoneReady } from './simulated-phone';

/** What kind of phone this is. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeDevice() : new BrowserDevice()) })
export abstract class Device {
  /** Before it, the abilities of the phone can't be relied on. */
  abstract readonly ready: Promise<unknown>;
  /** "ios", "android" or "web". */
  abstract get platform(): string;
  abstract get tablet(): boolean;
  abstract info(): Promise<unknown>;
}

class NativeDevice extends Device {
  readonly ready = Promise.resolve();
  readonly platform = Capacitor.getPlatform();

  get tablet(): boolean {
    return Math.min(screen.width, screen.height) >= 600;
  }

  async info(): Promise<DeviceInfo> {
    const { Device: plugin } = await import('./start-plugins');
    return plugin.getInfo();
  }
}

class BrowserDevice extends Device {
  readonly ready = simulatedPhoneReady();

  get platform(): string {
    return simulatedPhone().value.platform;
  }

  get tablet(): boolean {
    return simulatedPhone().value.tablet || innerWidth >= 768;
  }

  info(): Promise<unknown> {
    return Promise.resolve({ platform: 'web', userAgent: navigator.userAgent });
  }
}
