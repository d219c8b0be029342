import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

export type ResetEvent = 'INIT' | 'CONTRACT_SWITCH' | 'LOGOUT';

/** Tells every service when what it knows belongs to another account, or to nobody. */
@Injectable({ providedIn: 'root' })
export class ResetService {
  private readonly events = new BehaviorSubject<ResetEvent>('INIT');
  readonly resetObservable = this.events.asObservable();
  private resets = 0;

  /** From a logout until the next login. */
  get loggedOut(): boolean {
    return this.events.value === 'LOGOUT';
  }

  /** For work that waits: the function tells afterwards whether no switch or logout has come between. */
  watchAccount(): () => boolean {
    const before = this.resets;
    return () => this.resets === before;
  }

  login(): void {
    this.events.next('INIT');
  }

  contractSwitch(): void {
    this.resets++;
    this.events.next('CONTRACT_SWITCH');
  }

  logout(): void {
    this.resets++;
    this.events.next('LOGOUT');
  }
}
