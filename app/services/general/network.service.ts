import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, debounce, of, timer } from 'rxjs';
import { Network } from '../../platform/network';

/** Whether the phone is online; until it has answered, it is. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  readonly internetConnectivitySubject = new BehaviorSubject(true);
  /** Between WLAN and mobile net a phone is offline for a moment, which nobody has to see. */
  readonly lastingConnectivity = this.internetConnectivitySubject.pipe(
    debounce((online) => (online ? of(online) : timer(500))),
  );

  constructor() {
    inject(Network).connected.subscribe((connected) => this.internetConnectivitySubject.next(connected === true));
  }
}
