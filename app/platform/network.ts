import { Injectable } from '@angular/core';
import { combineLatest, distinctUntilChanged, fromEvent, map, merge, Observable, startWith } from 'rxjs';
import { native } from './native';
import { simulatedPhone } from './simulated-phone';

/** Whether the phone has a connection. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeNetwork() : new BrowserNetwork()) })
export abstract class Network {
  /** The state now, then every change. A state without the answer is absent. */
  abstract readonly connected: Observable<boolean | undefined>;
}

class NativeNetwork extends Network {
  readonly connected = new Observable<boolean>((told) => {
    void import('./start-plugins').then(async ({ Network: plugin }) => {
      await plugin.addListener('networkStatusChange', (status) => told.next(status.connected));
      told.next((await plugin.getStatus()).connected);
    });
  }).pipe(distinctUntilChanged()); // Android repeats it with each change of the network's strength
}

class BrowserNetwork extends Network {
  readonly connected = combineLatest([
    simulatedPhone(),
    merge(fromEvent(window, 'online'), fromEvent(window, 'offline')).pipe(startWith(undefined)),
  ]).pipe(
    map(([phone]) => phone.online && navigator.onLine),
    distinctUntilChanged(),
  );
}
