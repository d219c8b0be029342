import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { Network } from '../../platform/network';

/** Whether the phone is online; until it has answered, it is. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  readonly internetConnectivitySubject = new BehaviorSubject(true);

  constructor() {
    inject(Network).connected.subscribe((connected) => this.internetConnectivitySubject.next(connected === true));
  }
}
