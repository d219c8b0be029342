import { computed, inject, Injectable, signal } from '@angular/core';
import { concatMap, filter, first, firstValueFrom, from, switchMap, takeUntil, timer } from 'rxjs';
import { NetworkService } from './network.service';
import { ResetService } from './reset.service';

/** Milliseconds before each look: the backend may still be at work on a change whose connection has broken. */
const pauses = [0, 1000, 3000, 8000];

/** The customer's changes on their way to a backend, until it is known whether they were saved. */
@Injectable({ providedIn: 'root' })
export class SentChanges {
  private readonly online = inject(NetworkService).internetConnectivitySubject;
  private readonly logouts = inject(ResetService).logouts;
  /** Each by the form that has sent it. */
  private readonly underWay = signal<readonly { form: string }[]>([]);
  readonly any = computed(() => this.underWay().length > 0);

  constructor() {
    this.logouts.subscribe(() => this.underWay.set([]));
  }

  isUnderWay(form: string): boolean {
    return this.underWay().some((change) => change.form === form);
  }

  async follow<Answer>(form: string, send: () => Promise<Answer>): Promise<Answer> {
    const change = { form };
    this.underWay.update((all) => [...all, change]);
    try {
      return await send();
    } finally {
      this.underWay.update((all) => all.filter((each) => each !== change));
    }
  }

  /** For a change whose answer got lost: asks what holds, but only once the phone is connected, and never after a logout. */
  lookUp<Answer>(ask: () => Promise<Answer | undefined>): Promise<Answer | undefined> {
    const found = from(pauses).pipe(
      concatMap((pause) => timer(pause).pipe(switchMap(() => this.online.pipe(first(Boolean))))),
      concatMap(() => ask().catch(() => undefined)),
      filter((answer) => answer !== undefined),
      takeUntil(this.logouts),
    );
    return firstValueFrom(found, { defaultValue: undefined });
  }
}
