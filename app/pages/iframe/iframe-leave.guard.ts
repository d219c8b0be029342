import { inject } from '@angular/core';
import { type CanDeactivateFn, RedirectCommand, Router } from '@angular/router';
import type { IframePage } from './iframe.page';

/** Asks before a flow is left. */
export const IframeLeaveGuard: CanDeactivateFn<IframePage> = async (page, route, state, next) => {
  const router = inject(Router);
  const leave = await page.canDeactivate(route, state, next);
  const toOtherTab = next.url.startsWith('/tabs') && !next.url.startsWith('/tabs/menu');
  if (!leave || !toOtherTab || router.currentNavigation()?.extras.replaceUrl) return leave;
  // the destination takes this page's place in the history: without its flow the page is of no use to come back to
  return new RedirectCommand(router.parseUrl(next.url), { replaceUrl: true });
};
