import type { Route } from '@angular/router';
import { AuthGuard } from '../../services/authentication/auth.guard';

/** A page for signed-in customers; without a module it is still to come. */
export const guarded = (
  path: string,
  loadChildren: Route['loadChildren'] = () => import('./coming.module').then((m) => m.ComingPageModule),
): Route => ({ path, canActivate: [AuthGuard], loadChildren });
