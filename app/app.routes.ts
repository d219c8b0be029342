import { Injectable } from '@angular/core';
import type { PreloadingStrategy, Route, Routes } from '@angular/router';
import { catchError, EMPTY, type Observable, switchMap, timer } from 'rxjs';
import { LoginPageModule } from './pages/login/login.module';
import { AuthGuard } from './services/authentication/auth.guard';

export const routes: Routes = [
  // every start needs it, and one large file loads faster than many small ones
  { path: 'login', loadChildren: () => LoginPageModule },
  {
    path: 'tabs',
    canActivate: [AuthGuard],
    loadChildren: () => import('./pages/tabs/tabs.module').then((m) => m.TabsPageModule),
  },
  {
    path: 'offline-meter',
    loadChildren: () => import('./pages/my-meter/offline/offline-meter.module').then((m) => m.OfflineMeterPageModule),
  },
  {
    path: 'playground',
    loadChildren: () => import('./pages/playground/playground.module').then((m) => m.PlaygroundPageModule),
  },
  { path: '', pathMatch: 'full', redirectTo: 'login' },
  { path: '**', redirectTo: 'login' },
];

/** Milliseconds from the first screen until more code is fetched: at once it would delay the login button. */
export const preloadDelay = 3000;

/** Fetches the pages' code once the first screen can be used. */
@Injectable({ providedIn: 'root' })
export class PreloadLater implements PreloadingStrategy {
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return timer(preloadDelay).pipe(
      switchMap(load),
      catchError(() => EMPTY), // asked for again when the page is opened
    );
  }
}
