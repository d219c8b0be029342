import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { distinctUntilChanged, filter, map, type Observable, startWith } from 'rxjs';
import { withoutParameters } from '../../services/general/url-parts';

/**
 * What other screens hand to the calling page at this address: now, and on each later visit, since it stays alive.
 * A visit that brings no state is told too.
 */
export function navigationStates<State extends object>(address: string): Observable<State | undefined> {
  const router = inject(Router);
  return router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
    startWith(undefined),
    map(() => router.currentNavigation() ?? router.lastSuccessfulNavigation()),
    distinctUntilChanged((a, b) => a?.id === b?.id),
    filter((navigation) => withoutParameters(navigation?.finalUrl?.toString() ?? '') === address),
    map((navigation) => navigation?.extras.state as State | undefined),
    takeUntilDestroyed(),
  );
}
