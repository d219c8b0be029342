import { Injectable } from '@angular/core';
import { distinctUntilChanged, map, NEVER, Observable, skip } from 'rxjs';
import { native } from './native';
import { simulatedPhone } from './simulated-phone';

/** What the phone tells the running app, and how that goes to the background by itself. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeAppEvents() : new BrowserAppEvents()) })
export abstract class AppEvents {
  /** An address of the app's own scheme was opened. */
  abstract readonly urlOpened: Observable<string>;
  /** The app came to the front, or left it. */
  abstract readonly activeChanged: Observable<boolean>;
  /** Only Android lets an app leave. */
  abstract minimize(): Promise<void>;
}

class NativeAppEvents extends AppEvents {
  private readonly plugin = import('./start-plugins');

  readonly urlOpened = new Observable<string>((told) => {
    void this.plugin.then(({ App }) => App.addListener('appUrlOpen', ({ url }) => told.next(url)));
  });
  readonly activeChanged = new Observable<boolean>((told) => {
    void this.plugin.then(({ App }) => App.addListener('appStateChange', ({ isActive }) => told.next(isActive)));
  });

  async minimize(): Promise<void> {
    await (await this.plugin).App.minimizeApp();
  }
}

/** A browser can't be given addresses of the app's scheme: the sandbox's pages call `handleOpenURL`. */
class BrowserAppEvents extends AppEvents {
  readonly urlOpened = NEVER;
  readonly activeChanged = simulatedPhone().pipe(
    map(({ active }) => active),
    distinctUntilChanged(),
    skip(1),
  );

  async minimize(): Promise<void> {}
}
