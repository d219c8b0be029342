import { inject, Injectable } from '@angular/core';
import { InAppBrowser } from './in-app-browser';
import { native } from './native';

/** The phone's sheet for passing something on to another app. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeShareSheet() : new SimulatedShareSheet()) })
export abstract class ShareSheet {
  /** A phone also fails when the customer closes the sheet without sharing. */
  abstract nativShare(shared: { url: string }): Promise<void>;
}

class NativeShareSheet extends ShareSheet {
  async nativShare({ url }: { url: string }): Promise<void> {
    const { Share } = await import('@capacitor/share');
    await Share.share({ url });
  }
}

class SimulatedShareSheet extends ShareSheet {
  private readonly browser = inject(InAppBrowser);

  nativShare({ url }: { url: string }): Promise<void> {
    return this.browser.open(`/sandbox/device/share?url=${encodeURIComponent(url)}`);
  }
}
