import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

export type ResetEvent = 'INIT' | 'CONTRACT_SWITCH' | 'LOGOUT';

/** Tells every service when what it knows belongs to another account, or to nobody. */
@Injectable({ providedIn: 'root' })
export class ResetService {
  private readonly events = new BehaviorSubject<ResetEvent>('INIT');
  readonly resetObservable = this.events.asObservable();

  /** From a logout until the next login. */
  get loggedOut(): boolean {
    return this.events.value === 'LOGOUT';
  }

  login(): void {
    this.events.next('INIT');
  }

  contractSwitch(): void {
    this.events.next('CONTRACT_SWITCH');
  }

  logout(): void {
    this.events.next('LOGOUT');
  }
}
