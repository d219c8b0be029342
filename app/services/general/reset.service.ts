import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { BehaviorSubject, filter, type Observable, skip } from 'rxjs';
import { topSheet } from './navigation';

export type ResetEvent = 'INIT' | 'CONTRACT_SWITCH' | 'LOGOUT';

/** Tells every service when what it knows belongs to another account, or to nobody. */
@Injectable({ providedIn: 'root' })
export class ResetService {
  private readonly router = inject(Router);
  private readonly events = new BehaviorSubject<ResetEvent>('INIT');
  readonly resetObservable = this.events.asObservable();
  /** Each switch of account and each logout from now on. */
  readonly accountLeft = this.coming('CONTRACT_SWITCH', 'LOGOUT');
  /** Each switch of account from now on. */
  readonly switches = this.coming('CONTRACT_SWITCH');
  /** Each logout from now on. */
  readonly logouts = this.coming('LOGOUT');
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

  /**
   * For what a tap opens after a wait: the function tells whether the customer is still where she tapped. Anything else
   * would open over what she does by then.
   */
  watchPage(): () => boolean {
    const { router } = this;
    const [sameAccount, page, sheet] = [this.watchAccount(), router.url, topSheet()];
    return () => sameAccount() && router.url === page && !router.currentNavigation() && topSheet() === sheet;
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

  private coming(...kinds: ResetEvent[]): Observable<ResetEvent> {
    return this.events.pipe(
      skip(1),
      filter((event) => kinds.includes(event)),
    );
  }
}
