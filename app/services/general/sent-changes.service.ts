import { computed, inject, Injectable, signal } from '@angular/core';
import {
  concatMap,
  EMPTY,
  filter,
  first,
  firstValueFrom,
  from,
  interval,
  merge,
  of,
  retry,
  skip,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
import { NetworkService } from './network.service';
import { ResetService } from './reset.service';

/** Milliseconds before each look: the backend may still be at work on a change whose connection has broken. */
const pauses = [0, 1000, 3000, 8000];
/**
 * Seconds until the looks end, the last of which is repeated until it is answered. A timer counts those in which the app
 * is connected and awake: while the phone is put away the clock goes on, but no look.
 */
const patience = 90;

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

  /**
   * For a change whose answer got lost: asks what holds, but only once the phone is connected, and never after a logout.
   * `ask` fails if it got no usable answer, since that says nothing of the change.
   */
  lookUp<Answer>(ask: () => Promise<Answer | undefined>): Promise<Answer | undefined> {
    const seconds = this.online.pipe(switchMap((online) => (online ? interval(1000) : EMPTY)));
    const found = from(pauses).pipe(
      concatMap((pause) =>
        timer(pause).pipe(
          switchMap(() => this.online.pipe(first(Boolean))),
          switchMap(ask),
          retry({ delay: () => (pause === pauses.at(-1) ? of(true) : EMPTY) }),
        ),
      ),
      filter((answer) => answer !== undefined),
      takeUntil(merge(this.logouts, seconds.pipe(skip(patience)))),
    );
    return firstValueFrom(found, { defaultValue: undefined });
  }
}
