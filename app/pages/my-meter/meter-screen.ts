import { computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { debounceTime, delay, first, map, skip, Subject, switchMap, take } from 'rxjs';
import { type AccountType, backendSegment, streamOf } from '../../services/contract/contract-account';
import { today } from '../../services/general/dates';
import { LoggingService } from '../../services/general/logging.service';
import { NetworkService } from '../../services/general/network.service';
import type { ResourceLink } from '../../services/general/resource-links';
import { injectTexts } from '../../services/general/texts';
import { TrackingPageName } from '../../services/general/tracking-vocabulary';
import { type Meter, type MeterHistoryEntry, readableMeters } from '../../services/meter/meter';
import type { MeterNavigationState } from '../../services/meter/meter-navigation';
import { MeterService } from '../../services/meter/meter.service';
import { MeterHistoryService } from '../../services/meter/meterhistory.service';
import { MeterStorageService } from '../../services/storage/meter-storage.service';
import { accountList } from '../../shell/page/account-list';
import { navigationStates } from '../../shell/page/navigation-states';
import { pageAccount } from '../../shell/page/page-account';
import { pageEvent } from '../../shell/page/page-event';
import { preloadOfflineForm } from './offline/preload-offline-form';
import { legacyTerms, nxTerms } from './reading/reading-rules';

/** What a meter page shows: the account, its meters and its history, and what the screen before has asked for. */
export class MeterScreen {
  private readonly meterService = inject(MeterService);
  private readonly meterHistoryService = inject(MeterHistoryService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly text = injectTexts();
  private readonly router = inject(Router);
  private readonly log = inject(LoggingService);
  private readonly loads = new Subject<string>();

  readonly address;
  readonly account;
  readonly meters;
  readonly history;
  /** The account's number, each time that all is loaded anew. */
  readonly reloaded = this.loads.asObservable();
  readonly asked = signal<MeterNavigationState>({});
  /** Of each meter that has registers. */
  readonly terms = computed(() => readableMeters(this.meters().data).map((meter) => this.termsOf(meter)));
  readonly busy = computed(() => this.meters().status === 'PENDING' || this.history().status === 'PENDING');
  readonly isBeforeDelivery = computed(() =>
    ['SWITCH_TO_NUVRA', 'BEFORE_DELIVERY'].includes(this.account.record()?.deliveryStatus ?? ''),
  );
  private readonly termsOf;

  constructor(readonly type: AccountType) {
    this.address = `/tabs/my-meter/${backendSegment(type)}`;
    this.termsOf = type === 'NX' ? nxTerms : legacyTerms;
    this.account = pageAccount({
      type,
      pageName: TrackingPageName.METER,
      load: ({ id, links }) => {
        this.loads.next(id);
        this.getData(true, links);
      },
    });
    const meters = streamOf(this.meterService, type);
    const history = streamOf(this.meterHistoryService, type).pipe(
      map((state) => ({ ...state, data: this.prepareMeterData(state.data) })),
    );
    this.meters = accountList(this.account, 'meters', toSignal(meters, { requireSync: true }));
    this.history = accountList(this.account, 'meterhistory', toSignal(history, { requireSync: true }));

    // what a reading without a connection needs is kept on the phone
    meters.pipe(takeUntilDestroyed()).subscribe((state) => {
      this.log.debug(`${type} Meters`, state);
      this.keep(state.data);
    });
    history.pipe(takeUntilDestroyed()).subscribe((state) => {
      this.log.debug(`${type} Meterhistory`, state);
      if (state.status === 'SUCCESS') void this.meterStorage.saveMeterHistoryToStorage(state.data);
    });
    this.followVisits();
    // Each meter names the day up to which it can be read. A phone that wakes up may not be online yet, and tells so only
    // after a moment.
    const { internetConnectivitySubject } = inject(NetworkService);
    toObservable(computed(today))
      .pipe(
        skip(1),
        debounceTime(500),
        switchMap(() => internetConnectivitySubject.pipe(first(Boolean))),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.account.reload());
    // In a browser the offline page must be there before the connection drops, and the router may preload too late.
    // This page is painted first.
    pageEvent('ionViewDidEnter')
      .pipe(take(1), delay(0))
      .subscribe(() => void Promise.allSettled([import('./offline/offline-meter.module'), preloadOfflineForm()]));
  }

  getData(force: boolean, links: ResourceLink[]): void {
    const get = this.type === 'NX' ? 'getNx' : 'getLegacy';
    this.meterService[get](force, links);
    this.meterHistoryService[get](force, links);
  }

  allowsReading({ state }: Meter): boolean {
    return this.meterService.allowedMeterReadingStates.includes(state);
  }

  /** After a pull the page stays at its top. */
  refresh(): void {
    this.closeHistory();
    this.account.reload();
  }

  /** A text names where the notice of a failed load leads. */
  retry(routeKey: string): void {
    this.refresh();
    void this.router.navigateByUrl(this.text(routeKey));
  }

  showNewestReading(accordionSerial: string): void {
    this.asked.update(({ isBillingplanCheck }) => ({ isBillingplanCheck, accordionSerial, expandAccordion: 0 }));
  }

  closeHistory(): void {
    this.asked.update(({ isBillingplanCheck }) => ({ isBillingplanCheck }));
  }

  /** A history that can't be read is shown as empty: a new reading can still be sent. */
  private prepareMeterData(history: MeterHistoryEntry[]): MeterHistoryEntry[] {
    try {
      return this.meterHistoryService.formatMeterhistoryDate(history);
    } catch (error) {
      this.log.error('Failed to prepare meter data!', error);
      return [];
    }
  }

  private keep(loaded: Meter[]): void {
    const meters = readableMeters(loaded).map((meter) => ({
      ...meter,
      meterreaddingAllowed: this.allowsReading(meter),
      minDate: this.termsOf(meter).minDate,
      contractId: this.account.id(),
    }));
    if (meters.length > 0) void this.meterStorage.saveMeterToStorage(meters);
  }

  /** The page stays alive behind other tabs, so that each visit may ask for something else. */
  private followVisits(): void {
    let visits = 0;
    navigationStates<MeterNavigationState>(this.address).subscribe((state = {}) => {
      this.asked.set(state);
      // a new page is about to load anyway
      if (visits++ > 0 && state.expandAccordion !== undefined) this.account.reload();
    });
  }
}
