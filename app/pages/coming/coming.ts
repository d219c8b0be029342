import type { Route } from '@angular/router';
import { guarded } from '../../shell/page/routes';

/** A page that is still to come. */
export const coming = (path: string): Route =>
  guarded(path, () => import('./coming.module').then((m) => m.ComingPageModule));
