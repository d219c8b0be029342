import { inject, Injectable, Injector } from '@angular/core';
import type { CanActivateFn, PreloadingStrategy, Route, Routes } from '@angular/router';
import { catchError, EMPTY, type Observable, switchMap, timer } from 'rxjs';

/** The guard arrives when it is asked: the first bundle does without all that a session needs. */
const authGuard: CanActivateFn = async (route, state) => {
  const injector = inject(Injector);
  const { AuthGuard } = await import('./services/authentication/auth.guard');
  return injector.get(AuthGuard).canActivate(route, state);
};

export const routes: Routes = [
  { path: 'login', loadChildren: () => import('./pages/login/login.module').then((m) => m.LoginPageModule) },
  {
    path: 'tabs',
    canActivate: [authGuard],
    loadChildren: () => import('./pages/tabs/tabs.module').then((m) => m.TabsPageModule),
  },
  {
    path: 'playground',
    loadChildren: () => import('./pages/playground/playground.module').then((m) => m.PlaygroundPageModule),
  },
  { path: '', pathMatch: 'full', redirectTo: 'login' },
  { path: '**', redirectTo: 'login' },
];

/** Fetches the pages' code once the first screen can be used: at once it would delay the login button. */
@Injectable({ providedIn: 'root' })
export class PreloadLater implements PreloadingStrategy {
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return timer(3000).pipe(
      switchMap(load),
      catchError(() => EMPTY), // asked for again when the page is opened
    );
  }
}
