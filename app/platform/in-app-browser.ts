import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { native } from './native';

/** Shows a web page over the app. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeInAppBrowser() : new BrowserFrame()) })
export abstract class InAppBrowser {
  readonly closedByUser = new Subject<void>();
  abstract open(url: string): Promise<void>;
  /** Fails when none is open. */
  abstract close(): Promise<void>;
}

class NativeInAppBrowser extends InAppBrowser {
  private readonly plugin = import('./start-plugins');

  constructor() {
    super();
    void this.plugin.then(({ Browser }) => Browser.addListener('browserFinished', () => this.closedByUser.next()));
  }

  async open(url: string): Promise<void> {
    await (await this.plugin).Browser.open({ url });
  }

  async close(): Promise<void> {
    await (await this.plugin).Browser.close();
  }
}

/** In a browser a frame over the app: no blocker of windows stops the second sign-in. */
class BrowserFrame extends InAppBrowser {
  private dialog?: HTMLDialogElement;

  async open(url: string): Promise<void> {
    await this.close();
    if (new URL(url, location.href).origin !== location.origin) return void window.open(url, '_blank', 'noopener');
    const frame = Object.assign(document.createElement('iframe'), { src: url, title: 'Browser' });
    const done = Object.assign(document.createElement('button'), { textContent: 'Fertig' });
    const dialog = Object.assign(document.createElement('dialog'), { className: 'in-app-browser' });
    dialog.oncancel = done.onclick = () => {
      void this.close();
      this.closedByUser.next();
    };
    dialog.append(done, frame);
    document.body.append(dialog);
    dialog.showModal();
    this.dialog = dialog;
  }

  async close(): Promise<void> {
    this.dialog?.remove();
    this.dialog = undefined;
  }
}
