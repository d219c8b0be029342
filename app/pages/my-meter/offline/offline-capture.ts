/*
 * Holds the state of an offline form: the kept meters, a draft for each, and the connection. The
 * kept meters are read once, and `terms` turns them into reading terms with the function that the
 * form passes in. Saving gathers the drafts, has OfflineReadings store them and tells the customer
 * the outcome. It injects its services, so it must be created in an injection context.
 */
import { computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { filter, from, take } from 'rxjs';
import { NetworkService } from '../../../services/general/network.service';
import { offlineReading } from '../../../services/general/shared-reports';
import { TrackingEvent, TrackingId, TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { asOfToday, KeptMetersService } from '../../../services/meter/kept-meters.service';
import type { ReadableMeter } from '../../../services/meter/meter';
import { ModalService } from '../../../services/modal/modal.service';
import { OfflineReadings } from '../reading/offline-readings';
import { ReadingDrafts } from '../reading/reading-draft';
import type { ReadingTerms } from '../reading/reading-rules';

/** What the offline forms of both backends do. */
export class OfflineCapture {
  private readonly offlineReadings = inject(OfflineReadings);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  private readonly connection = inject(NetworkService).internetConnectivitySubject;
  private readonly nav = inject(NavController);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * Blocks a second save while the first is storing or waiting for its message.
   */
  private saving = false;

  readonly drafts = new ReadingDrafts();
  readonly hasInternetConnection = toSignal(this.connection);
  private readonly kept = toSignal(from(inject(KeptMetersService).getMeters()));
  /**
   * Tells "not read yet" from "read, but empty", which `terms` shows alike as an empty list.
   */
  readonly known = computed(() => this.kept() !== undefined);
  /** Of each meter that was kept; none until they are read. */
  readonly terms = computed(() => this.kept()?.map(asOfToday).map(this.termsOf) ?? []);

  constructor(private readonly termsOf: (meter: ReadableMeter, position: number) => ReadingTerms) {
    this.reportOnceOnline(TrackingEvent.START);
  }

  async saveMeterPayloadToStorage(): Promise<void> {
    if (this.saving) return;
    this.saving = true;
    // Takes the kept meters together, not just the one on the screen. Registers without a valid
    // entry get an undefined readingResult, which OfflineReadings does not count as a reading.
    const meters = this.terms().map((terms) => {
      const { meter, minDate } = terms;
      return { ...meter, minDate, registers: this.drafts.of(meter.serialNumber).registers(terms) };
    });
    try {
      // A false answer means that the readings could not be read back. The drafts stay filled, so
      // the customer can try again, and no SUBMIT event is reported.
      if (!(await this.offlineReadings.store(meters)))
        return await this.modalService.showError(undefined, { title: 'MY_METER.FLASH.ERROR' });
      this.reportOnceOnline(TrackingEvent.SUBMIT);
      const texts = { title: 'OFFLINE_METER.SUCCESS_MODAL.TITLE', text: 'OFFLINE_METER.SUCCESS_MODAL.TEXT' };
      await this.modalService.showSuccessModal(texts);
    } finally {
      this.saving = false;
    }
  }

  async navigateToLogin(): Promise<void> {
    await this.nav.navigateRoot('login');
  }

  private reportOnceOnline(event: string): void {
    const params = {
      ...offlineReading,
      step_id: TrackingId.METER_READ_ENTRY_OFFLINE_FORM,
      condition: TrackingPageName.METER_READ,
    };
    // Waits for the first truthy connection value, and take(1) keeps later reconnections from
    // sending the event again. If the form is destroyed before that, the event is dropped. The
    // DestroyRef is passed explicitly because SUBMIT is reported after an await, outside the
    // injection context.
    this.connection
      .pipe(filter(Boolean), take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => void this.trackingService.trackEvent(event, params));
  }
}
