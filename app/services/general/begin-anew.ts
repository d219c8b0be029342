import { Component, inject } from '@angular/core';
import { type Route, Router } from '@angular/router';
import type { NavController } from '@ionic/angular/common';

@Component({ selector: 'app-blank', template: '' })
class BlankPage {}

/** A stop in any tab that no address leads to. */
export const blankRoute: Route = {
  path: ':tab/blank',
  canMatch: [() => inject(Router).currentNavigation()?.extras.skipLocationChange === true],
  component: BlankPage,
};

/**
 * Makes the page that is shown the first of its tab, and builds it again. The router ignores a navigation to where it
 * is, so the way leads over a blank page.
 */
export async function beginAnew(nav: NavController, url: string): Promise<void> {
  const [tab] = /^\/tabs\/[^/?#]+/.exec(url) ?? [];
  if (tab && (await nav.navigateRoot(`${tab}/blank`, { skipLocationChange: true })))
    await nav.navigateRoot(url, { state: {} });
}
