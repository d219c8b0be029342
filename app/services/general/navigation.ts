import type { Router } from '@angular/router';

/** The page that the customer came from, in whichever tab it is. */
export function previousPage(router: Router): string {
  return router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl?.toString() ?? '/tabs/dashboard';
}

/** What is typed there exists nowhere else: only the customer herself leaves that page. */
export const isNotingReading = (): boolean => location.pathname.endsWith('/offline-meter');

/** The root outlet, over which a sheet opens when no other is open. */
export const getRouterOutlet = (): HTMLElement | null => document.getElementById('root-outlet');

/** The sheet that lies on top, unless it is closing. */
export const topSheet = (): Element | undefined =>
  [...document.querySelectorAll('ion-modal:not([data-phase="closing"])')].at(-1);

/** Starts the app anew. */
export const reloadApp = (): void => location.assign(document.baseURI);
