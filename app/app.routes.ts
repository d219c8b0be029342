/*
 * Maps the top-level addresses to page modules; an empty or unknown address ends at the login.
 */
import type { Routes } from '@angular/router';
import { LoginPageModule } from './pages/login/login.module';
import { AuthGuard } from './services/authentication/auth.guard';

/**
 * The router takes the first match, so '**' has to stay last: a route below it would not be
 * reached.
 */
export const routes: Routes = [
  // every start needs it, and one large file loads faster than many small ones
  { path: 'login', loadChildren: () => LoginPageModule },
  {
    path: 'tabs',
    canActivate: [AuthGuard],
    // canActivate keeps the pages from opening, not their code from being loaded.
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
