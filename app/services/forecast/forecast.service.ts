/*
 * Loads the suggested monthly amount from either of two backends, with a separate cache for each.
 * The load methods return nothing: callers start them with the account's links and follow the
 * outcome in `nx` or `legacy`. On both ways the flag is checked first, then the link is picked by
 * its name, and the cache gets the request as a callback.
 */
import { inject, Injectable } from '@angular/core';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { FeatureProvider } from '../feature/feature.provider';
import { CachedLoad } from '../general/cached-load';
import { getLink, type ResourceLink } from '../general/resource-links';
import type { BillingPlanForecast, BillingPlanRecommendation } from './forecast';

const source = '[src:app:services:forecast:forecast.service]:';

/** The monthly amount that would cover the selected account's consumption. Only a flag that says no stops a load. */
@Injectable({ providedIn: 'root' })
export class ForecastService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly nxBillingPlanRecommendation = new CachedLoad<BillingPlanRecommendation | undefined>(
    source,
    'NX',
    undefined,
  );
  private readonly legacyBillingPlanForecast = new CachedLoad<BillingPlanForecast | undefined>(
    source,
    'Legacy',
    undefined,
  );
  readonly nx = this.nxBillingPlanRecommendation.state;
  readonly legacy = this.legacyBillingPlanForecast.state;

  getRecommendationNx(force: boolean, links: ResourceLink[]): void {
    // The comparison with false matters: a remote record that lacks the flag yields undefined, and
    // the load goes on. With a plain negation it would stop.
    if (this.featureProvider.getFeature('showAbschlagsCheckNX') === false) return;
    const address = getLink(links, 'billingplanRecommendations');
    this.nxBillingPlanRecommendation.load(force, address, (link) => this.nxService.getData(link));
  }

  getLegacyForecast(force: boolean, links: ResourceLink[]): void {
    if (this.featureProvider.getFeature('showAbschlagsCheckLegacy') === false) return;
    this.legacyBillingPlanForecast.load(force, getLink(links, 'forecast_v2'), (link) =>
      this.legacyService.getData(link),
    );
  }
}
