/*
 * Gathers what the banner rules need and publishes the one banner they yield. Selecting an account
 * starts the loads for its platform; their results, the page, the mapping and the feature flags
 * are combined, and a change in one of them hides the banner and chooses again. The rules are
 * asked in a fixed order until one answers, with the reading kept offline in the middle because it
 * needs storage. The remote mapping takes effect through a signal, so it can arrive at any time.
 */
import { computed, inject, Injectable, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { BehaviorSubject, combineLatest, filter, map, startWith, switchMap } from 'rxjs';
import { ContractAccountService, type SelectedContractAccount } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import { FeatureProvider } from '../feature/feature.provider';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { injectTexts } from '../general/texts';
import { isKeptFor, type Meter } from '../meter/meter';
import { MeterService } from '../meter/meter.service';
import { MeterHistoryService } from '../meter/meterhistory.service';
import { MeterStorageService } from '../storage/meter-storage.service';
import {
  daysSince,
  mappedBanner,
  meterBanner,
  migrationBanner,
  prepaymentBanner,
  type Situation,
} from './banner-rules';
import { type BannerMapping, defaultBannerMapping, hiddenBanner, type InformationBanner } from './information-banner';

const source = '[src:app:services:information-banner:information-banner.service]';

/** Chooses the one banner that fits the current screen and the selected account. */
@Injectable({ providedIn: 'root' })
export class InformationBannerService {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly contractService = inject(ContractService);
  private readonly meterService = inject(MeterService);
  private readonly meterHistoryService = inject(MeterHistoryService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly text = injectTexts();
  private readonly log = inject(LoggingService);

  /**
   * Starts hidden and replays its latest banner, so a page that subscribes late still gets the
   * current one.
   */
  private readonly banners = new BehaviorSubject(hiddenBanner);
  readonly informationBannerData = this.banners.asObservable();
  readonly urlToBannerMapping = signal(defaultBannerMapping);

  constructor() {
    const router = inject(Router);
    const { selectedContractAccount } = inject(ContractAccountService);
    const { meterService, meterHistoryService } = this;
    // Subscribed apart from the choice below: loading follows the account alone, and a change of
    // page doesn't ask for the meters again.
    selectedContractAccount.subscribe((selected) => this.loadData(selected));
    // Nothing is chosen until every source has delivered once, a finished navigation included.
    // Both platforms' readings are followed all the time, and the account type picks which pair
    // goes into the situation.
    combineLatest([
      selectedContractAccount,
      router.events.pipe(
        filter((event) => event instanceof NavigationEnd),
        startWith(undefined), // this service may come to life after the first page
        map(() => router.lastSuccessfulNavigation()),
        filter((navigation) => navigation !== null),
      ),
      this.contractService.nx,
      toObservable(computed(() => ({ mapping: this.urlToBannerMapping(), features: this.featureProvider.features }))),
      combineLatest({ meters: meterService.nx, history: meterHistoryService.nx }),
      combineLatest({ meters: meterService.legacy, history: meterHistoryService.legacy }),
    ])
      .pipe(
        switchMap(([{ type, contract: account }, navigation, contracts, { mapping, features }, nx, legacy]) => {
          // The choice is asynchronous; without this the banner of the previous page or account
          // would stay on screen meanwhile. `switchMap` drops the result of a choice that has been
          // overtaken.
          this.resetInfoBanner();
          if (!type) this.log.warn(source, 'Unmatched contract account type: ', type);
          // `finalUrl` is the address after redirects; the one extracted at the start serves where
          // it isn't set.
          const url = router.serializeUrl(navigation.finalUrl ?? navigation.extractedUrl);
          return this.choose(mapping, {
            url,
            type,
            account,
            contracts,
            features,
            ...(type === 'Legacy' ? legacy : nx),
          });
        }),
      )
      .subscribe((banner) => this.banners.next(banner));
  }

  async getRemoteInformationBannerConfig(): Promise<void> {
    // The current mapping is handed over as the fallback value.
    const mapping = await this.firebaseService.getFirebaseValue('informationBanner', this.urlToBannerMapping());
    // Only the outer shape is checked here. Entries may still be null or incomplete, which
    // `mappedBanner` has to cope with.
    if (!Array.isArray(mapping)) {
      this.log.error(source, 'Failed to get config for the information banner!', mapping);
      return;
    }
    this.urlToBannerMapping.set(mapping);
  }

  /**
   * Hides the banner only until the next choice: the mapping and the stored reading stay as they
   * are, so a new page can bring it back.
   */
  resetInfoBanner(): void {
    this.banners.next(hiddenBanner);
  }

  private loadData({ contract: account, type }: SelectedContractAccount): void {
    // With no account or no known type there are no links to load from, so the states of the
    // earlier loads are left alone.
    if (!account || !type) {
      this.log.warn(source, 'Unmatched contract account');
    } else if (type === 'NX') {
      // Meters and history belong together, since the prepayment rule waits for both. Contracts
      // are asked for on this platform only; they supply the supply end, the energy type and the
      // smart meter mark.
      this.meterService.getNx(false, account.links);
      this.meterHistoryService.getNx(false, account.links);
      this.contractService.getContracts(false, account.links, type);
    } else {
      this.meterService.getLegacy(false, account.links);
      this.meterHistoryService.getLegacy(false, account.links);
    }
  }

  /** The first rule that applies decides. */
  private async choose(mapping: BannerMapping[], situation: Situation): Promise<InformationBanner> {
    try {
      // `??` stops at the first hit, so the storage is read only when neither the migration nor
      // the mapping has a banner, and an outdated reading is cleared only then.
      const found =
        migrationBanner(situation) ??
        mappedBanner(mapping, situation) ??
        (await this.offlineReadingBanner(situation)) ??
        prepaymentBanner(situation, this.text) ??
        meterBanner(situation, this.text);
      // The hidden banner fills the members a rule leaves out, such as the link, and `show` comes
      // last so that it wins over both.
      return found ? { ...hiddenBanner, ...found, show: true } : hiddenBanner;
    } catch (error) {
      // A rejected choice would end the subscription in the constructor, and no later page would
      // get a banner.
      this.log.error(source, 'No banner could be chosen', error); // such as a date that is none
      return hiddenBanner;
    }
  }

  /** Reminds of a reading taken without a connection. After a week it is worth nothing any more. */
  private async offlineReadingBanner({
    url,
    account,
  }: Situation): Promise<Omit<InformationBanner, 'show'> | undefined> {
    const reading = await this.meterStorage.getOfflineMeterPayloadFromStorage<Meter>();
    if (!reading) return undefined;
    // Checked before page and owner, so an outdated reading goes wherever the user is. Day 7 still
    // counts, day 8 clears the stored meter data.
    if (daysSince(reading.timestamp) > 7) {
      await this.meterStorage.removeAll();
      return undefined;
    }
    const onDashboard = url.includes('/tabs/dashboard');
    // A reading may belong to another account of the same user; at least one of its meters has to
    // fit the selected one.
    const isOwn = reading.meters?.some((meter) => isKeptFor(account?.id, meter));
    if (!isOwn || !(onDashboard || url.includes('/tabs/my-meter'))) return undefined;
    // On the meter page itself there is nowhere further to lead, so the link is left empty there.
    const link = onDashboard ? '/tabs/my-meter' : '';
    return { text: 'OFFLINE_METER.INFO_BANNER', showBell: true, uid: 'offlineMeter', link };
  }
}
