/*
 * Sends a meter's draft to the backend and leads the customer through the result. submitMeter
 * takes a snapshot of the draft, `put` sends it, and findSaved can settle from the history whether
 * a reading arrived. A saved reading is reported, its draft cleared and a sheet opened; an
 * implausible one keeps its draft and asks for a reason or shows an error. Readings noted offline
 * flow the other way, from storage into the drafts, whenever meters have loaded. The customer may
 * change account or page meanwhile, so the steps after an await check what is still shown.
 */
import { effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { distinctUntilChanged, skip } from 'rxjs';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { LostAnswer } from '../../../services/general/answers';
import { dayOf, toDate } from '../../../services/general/dates';
import type { ResourceLink } from '../../../services/general/resource-links';
import { TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { withoutParameters } from '../../../services/general/url-parts';
import { isRecord } from '../../../services/general/usable-data';
import {
  endsBillingPeriod,
  type Meter,
  type MeterReadingResult,
  type MeterRegister,
} from '../../../services/meter/meter';
import { MeterService } from '../../../services/meter/meter.service';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { ModalService } from '../../../services/modal/modal.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { MeterStorageService } from '../../../services/storage/meter-storage.service';
import { SurveyService } from '../../../services/survey/survey.service';
import { Sending } from '../../../shell/form/sending';
import type { MeterScreen } from '../meter-screen';
import { isSameMeter } from '../serial-number';
import { OfflineReadings } from './offline-readings';
import { type ReadingDraft, ReadingDrafts } from './reading-draft';
import type { ReadingTerms } from './reading-rules';
import { readingEntry } from './reading-tracking';

const source = '[src:app:pages:my-meter:reading:reading-entry]:';

/** Takes a meter page's readings from their drafts to the backend, and the backend's answer to the customer. */
export class ReadingEntry {
  private readonly meterService = inject(MeterService);
  private readonly meterHistoryService = inject(MeterHistoryService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly meterStorage = inject(MeterStorageService);
  private readonly offlineReadings = inject(OfflineReadings);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(Router);
  private readonly sheetService = inject(SheetService);
  private readonly surveyService = inject(SurveyService);
  private readonly trackingService = inject(TrackingService);
  private readonly sending = new Sending(`${source} Failed to update meter.`);
  readonly busy = this.sending.busy;

  readonly drafts = new ReadingDrafts();
  /** The first of the account's meters for which a reading was noted without a connection. */
  readonly waitingMeter = signal<string | undefined>(undefined);

  constructor(private readonly screen: MeterScreen) {
    // The first value is skipped, so that opening the page does not clear the drafts; a later,
    // different one does. takeUntilDestroyed without an argument needs an injection context, so
    // this class must be created in one.
    screen.reloaded.pipe(distinctUntilChanged(), skip(1), takeUntilDestroyed()).subscribe(() => {
      this.drafts.clear();
      screen.closeHistory();
    });
    // The terms are read inside the effect, so each new set of them starts another pass. Values
    // the customer has begun to enter survive it, because `fill` leaves a draft with texts alone.
    effect(() => void this.fillInOfflineReadings(screen.terms()));
  }

  submitMeter(terms: ReadingTerms): Promise<void> {
    const { meter } = terms;
    const draft = this.drafts.of(meter.serialNumber);
    // Sending, rechecking and reporting share this copy, so they speak of the same values even if
    // the draft changes meanwhile.
    const registers = draft.registers(terms);
    // Kept from before the sending, because the selected account may be another one by the time
    // the answer comes.
    const accountId = this.screen.account.id();
    const links = this.screen.account.links();
    const isStillShown = () => this.contractAccountService.getSelectedContract().id === accountId;
    // sending has hidden the meters: any load brings them back, and with them the form
    const showFormAgain = (anew = false) => isStillShown() && this.screen.getData(anew, this.screen.account.links());

    return this.sending.run({
      send: () => this.put(meter, registers),
      recheck: () => this.findSaved(meter, registers, links),
      saved: async (answer) => {
        // Runs before the answer is judged, so the offline note is also forgotten when the reading
        // is implausible. The draft still holds the values then.
        const isOfflineMeter = await this.offlineReadings.remove(accountId, meter.serialNumber);
        if (!answer.saved) {
          const notes = answer.possibleNotes ?? {};
          // Without notes there is nothing to choose from, so an answer with an empty set leads to
          // the error sheet instead of the question.
          const canExplain = isStillShown() && Object.keys(notes).length > 0;
          if (canExplain) draft.askForReason(notes);
          this.screen.closeHistory();
          showFormAgain();
          // The question appears in the form, so it counts as asked only if the customer is still
          // on this page. Parameters in the URL make no difference.
          const isAsked = canExplain && withoutParameters(this.router.url) === this.screen.address;
          if (!isAsked) await this.tellImplausible();
          return;
        }
        // Must precede the clearing, since the report reads the note and the camera flag from the
        // draft.
        this.report(draft, registers);
        draft.clear();
        try {
          await this.meterStorage.saveLastSubmittedMeterDate(toDate(registers[0]?.readingDate ?? new Date()));
          await this.openModal(answer, accountId, links, isOfflineMeter);
        } finally {
          // Reached after the sheet has closed, and also when storing the date or opening the
          // sheet fails, because the reading itself is saved. With another account selected, the
          // page is left as it is.
          if (isStillShown()) this.showSaved(meter);
        }
      },
      // The draft is not cleared, so the form comes back with the entered values. A lost answer
      // leaves open whether the backend has the reading, and so the data is asked for anew.
      failed: (_, lost) => {
        this.screen.closeHistory();
        showFormAgain(lost);
      },
      errorSheet: { title: 'MY_METER.FLASH.ERROR' },
    });
  }

  private async put(meter: Meter, registers: MeterRegister[]): Promise<MeterReadingResult> {
    const links = this.screen.account.links();
    let result: MeterReadingResult | undefined;
    if (this.screen.type === 'NX') {
      const withReason = registers.map((register) => ({ ...register, readingReason: meter.nextReadingReason }));
      result = (await this.meterService.putNxMeter(withReason, links))?.[0];
    } else {
      // the older backend answers for each meter that has registers
      const { data: meters } = this.screen.meters();
      // Maps the meter to its place in the answer. With meters A (no registers), B and C, the
      // answer for C is at index 1. indexOf compares by identity, so `meter` must be the very
      // object the screen holds; a copy would give -1 and end in the LostAnswer below.
      const position = meters.filter((each) => each.registers).indexOf(meter);
      result = (await this.meterService.putLegacyMeter(registers, links))?.[position];
    }
    // An answer without a boolean `saved` says neither yes nor no, so it is treated as lost rather
    // than as a refusal.
    if (!isRecord(result) || typeof result.saved !== 'boolean') throw new LostAnswer('No usable answer');
    return result;
  }

  /** The answer to a reading that was saved: the history then lists what each register shows. */
  private async findSaved(
    { serialNumber }: Meter,
    registers: MeterRegister[],
    links: ResourceLink[],
  ): Promise<MeterReadingResult | undefined> {
    const history = await this.meterHistoryService.ask(this.screen.type, links);
    // An entry must agree in meter, register, value and day; the time of day is ignored. An entry
    // without a register name fits whichever register is being looked up.
    const found = registers.map(({ registerType, readingDate, readingResult }) =>
      history.find(
        (entry) =>
          isSameMeter(entry.serialNumber, serialNumber) &&
          (entry.registerName ?? registerType) === registerType &&
          entry.readingResult === readingResult &&
          dayOf(entry.readingDate) === dayOf(readingDate),
      ),
    );
    // One missing register is enough to give no answer: of two registers with one found, the
    // reading does not count as saved. The test of found[0] also covers an empty list of
    // registers.
    if (!found[0] || found.includes(undefined)) return undefined;
    const { readingReason: lastReadingReason, readingUnit } = found[0];
    // Derived from the reason of the first register's entry: 1 if it ends a billing period,
    // otherwise 0.
    const metadata = { triggerInvoice: endsBillingPeriod(lastReadingReason) ? 1 : 0 };
    return { saved: true, registers, readingUnit, lastReadingReason, serialNumber, metadata };
  }

  /** For a customer who is not asked for a reason, or has gone on to another page. */
  private tellImplausible(): Promise<void> {
    return this.modalService.showError(undefined, {
      title: 'MY_METER.FLASH.ERROR',
      subTitle: 'MY_METER.FLASH.NOT_PLAUSIBLE',
      description: ' ',
      about: this.sending.about(),
    });
  }

  /** Ends when the sheet is closed. */
  private async openModal(
    answer: MeterReadingResult,
    contractId: string,
    links: ResourceLink[],
    isOfflineMeter: boolean,
  ): Promise<void> {
    const ofBackend =
      this.screen.type === 'NX'
        ? { contractType: 'NX', triggerInvoice: answer.metadata?.triggerInvoice, isOfflineMeter }
        : { contractType: 'LEGACY' };
    const inputs = {
      meterRegisters: answer.registers,
      readingUnit: answer.readingUnit,
      lastReadingReason: answer.lastReadingReason,
      contractId,
      links,
      isBillingplanCheck: this.screen.asked().isBillingplanCheck,
      ...ofBackend,
    };
    // Not awaited here: the sheet service receives the promise and can deal with the loading
    // itself.
    const component = import('../saved/meter-saved.modal').then((m) => m.MeterSavedModal);
    const sheet = await this.sheetService.open(component, {
      inputs,
      presenting: 'router',
      about: this.sending.about(),
    });
    // Holds submitMeter back, so that the page is refreshed after the customer has closed the
    // sheet.
    await sheet.closed;
  }

  private showSaved({ serialNumber }: Meter): void {
    this.screen.showNewestReading(serialNumber);
    this.screen.account.reload();
    void this.surveyService.showSurvey({ currentView: this.screen.address });
  }

  private report(draft: ReadingDraft, registers: MeterRegister[]): void {
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, {
      ...readingEntry,
      step_id: TrackingId.METER_READ_ENTRY,
      element_id: draft.meterScanned ? TrackingId.METER_READ_ENTRY_SCAN : TrackingId.METER_READ_ENTRY,
      purpose: draft.note(),
      field_count: registers.length,
      explanation: draft.note() || 'not_exists',
    });
  }

  private async fillInOfflineReadings(loaded: ReadingTerms[]): Promise<void> {
    // No terms means there is nothing to fill, so the drafts and waitingMeter stay as they are.
    if (loaded.length === 0) return;
    // The filter runs after the await and reads the terms again instead of using `loaded`, so a
    // reading is matched with the meters shown by then.
    const own = (await this.offlineReadings.waiting(this.screen.account.id())).filter(({ serialNumber }) =>
      this.screen.terms().some(({ meter }) => isSameMeter(meter.serialNumber, serialNumber)),
    );
    for (const { serialNumber, registers } of own) this.drafts.of(serialNumber).fill(registers);
    // Becomes undefined when no reading waits, which also resets a meter found in an earlier pass.
    this.waitingMeter.set(own[0]?.serialNumber);
  }
}
