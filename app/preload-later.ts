import { Injectable } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import {
  catchError,
  EMPTY,
  firstValueFrom,
  from,
  fromEvent,
  map,
  merge,
  type Observable,
  startWith,
  switchMap,
  timer,
} from 'rxjs';

/** Milliseconds from the first screen until more code is fetched: at once it would delay the login button. */
export const preloadDelay = 3000;
const betweenPages = 200;
/** Milliseconds that the answer to a touch or a key has for itself. */
const afterInput = 1000;

/** Waits a moment, and longer for as long as the customer does something. */
function lull(): Promise<unknown> {
  const inputs = ['pointerdown', 'pointerup', 'keydown'].map((name) => fromEvent(document, name, { capture: true }));
  return firstValueFrom(
    merge(...inputs).pipe(
      map(() => afterInput),
      startWith(betweenPages),
      switchMap((wait) => timer(wait)),
    ),
  );
}

/** Fetches the pages' code once the first screen can be used: page by page, so that no tap has to wait for many. */
@Injectable({ providedIn: 'root' })
export class PreloadLater implements PreloadingStrategy {
  private lastTurn?: Promise<unknown>;

  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    // the next turn can't wait for this load, which ends only when the pages below have had theirs
    this.lastTurn = (this.lastTurn ?? firstValueFrom(timer(preloadDelay))).then(lull);
    return from(this.lastTurn).pipe(
      switchMap(load),
      catchError(() => EMPTY), // asked for again when the page is opened
    );
  }
}
