import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, map, tap } from 'rxjs';
import { FeatureProvider } from '../feature/feature.provider';
import type { LoadState } from '../general/cached-load';
import type { TrackingPageName } from '../general/tracking-vocabulary';
import { type NbaCampaign, teaserCampaigns } from '../nba/nba';
import { NbaService } from '../nba/nba.service';
import { ProductSwitchService } from '../product-switch/product-switch.service';
import { type Deal, DealService } from './deal.service';

const isProductSwitch = ({ type }: Deal) => type === 'productSwitch';

/** The deals for everybody, then the one for a product switch if there is an offer, then those of the campaigns. */
export function composeDeals(deals: Deal[], withProductSwitch: boolean, campaigns: NbaCampaign[]): Deal[] {
  const general = deals.filter((deal) => !deal.nbaId && !isProductSwitch(deal));
  const productSwitch = withProductSwitch ? deals.find(isProductSwitch) : undefined;
  const teasers = campaigns.map(({ campaignId }) => deals.find(({ nbaId }) => nbaId && nbaId === campaignId));
  return [...new Set([...general, productSwitch, ...teasers])].filter((deal) => deal !== undefined);
}

/**
 * The deals for the selected account on the calling page, which the reports know by `pageName`. They stay pending until
 * all of them are known: one that came between the others later would take the tap that is meant for its neighbour.
 */
export function personalOffers(pageName: TrackingPageName): Signal<LoadState<Deal[]>> {
  const productSwitchService = inject(ProductSwitchService);
  const featureProvider = inject(FeatureProvider);
  const offers = combineLatest([
    inject(DealService).dealsObs,
    productSwitchService.productSwitchObservable,
    inject(NbaService).nbaObs,
    productSwitchService.deciding,
  ]).pipe(
    map(([deals, switches, nba, deciding]): LoadState<Deal[]> => {
      if (deciding && deals.data.length > 0) return { ...deals, status: 'PENDING', data: [] };
      const withProductSwitch = switches.data.length > 0 && featureProvider.features.showProductSwitch === true;
      return { ...deals, data: composeDeals(deals.data, withProductSwitch, teaserCampaigns(nba.data)) };
    }),
    tap(({ data }) => {
      const teaser = data.find(isProductSwitch);
      if (teaser) productSwitchService.trackTeaser(pageName, teaser.buttonText, teaser.link);
    }),
  );
  return toSignal(offers, { requireSync: true });
}
