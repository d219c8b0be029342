import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { native } from './native';

export interface ScanResult {
  /** The figures as text, perhaps with decimals. */
  meterResult: { value: string };
}

/** What a scan fails with when the user closes the view. */
export const scanCanceled = 'Canceled';

/** The outside kit that reads a meter with the camera. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? registerPlugin('MeterScannerPlugin') : new ScanFrame()) })
export abstract class MeterScannerPlugin {
  /** Shows the kit's view until it has read something. */
  abstract scan(configuration: object): Promise<ScanResult>;
}

/** In a browser the sandbox plays the view, in a frame over the app, and tells the outcome in a message. */
class ScanFrame extends MeterScannerPlugin {
  async scan(): Promise<ScanResult> {
    const frame = Object.assign(document.createElement('iframe'), { src: '/sandbox/device/scanner', title: 'Kamera' });
    const cancel = Object.assign(document.createElement('button'), { textContent: 'Abbrechen' });
    const dialog = Object.assign(document.createElement('dialog'), { className: 'in-app-browser' });
    const listening = new AbortController();
    try {
      return await new Promise<ScanResult>((resolve, reject) => {
        const hear = ({ source, data }: MessageEvent<ScanResult | { failure: string }>) => {
          if (source !== frame.contentWindow) return;
          if ('failure' in data) reject(new Error(data.failure));
          else resolve(data);
        };
        addEventListener('message', hear, { signal: listening.signal });
        dialog.oncancel = cancel.onclick = () => reject(new Error(scanCanceled));
        dialog.append(cancel, frame);
        document.body.append(dialog);
        dialog.showModal();
      });
    } finally {
      listening.abort();
      dialog.remove();
    }
  }
}
