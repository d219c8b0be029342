import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { MeterChoiceComponent } from '../meter-choice.component';
import { MeterScreen } from '../meter-screen';
import { meterPageParts } from '../meter-page-parts';
import { ReadingEntry } from '../reading/reading-entry';
import type { ReadingTerms } from '../reading/reading-rules';
import { isSameMeter, withoutLeadingZeros } from '../serial-number';

/** The meters of an account on the older backend, one at a time: a new reading, and the past ones. */
@Component({
  selector: 'app-legacy-my-meter',
  imports: [meterPageParts, MeterChoiceComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'legacy-my-meter.page.html',
})
export class LegacyMyMeterPage {
  private readonly meterHistoryService = inject(MeterHistoryService);
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly screen = new MeterScreen('Legacy');
  protected readonly entry = new ReadingEntry(this.screen);

  private readonly chosen = signal<string | undefined>(undefined);
  /** The meter that the customer chose, else the one whose reading is to be shown or sent, else the first. */
  protected readonly terms = computed(() => {
    const all = this.screen.terms();
    const wanted = [this.chosen(), this.screen.asked().accordionSerial, this.entry.waitingMeter()];
    const found = wanted.map((number) => all.find(({ meter }) => isSameMeter(meter.serialNumber, number)));
    return found.find(Boolean) ?? all.at(0);
  });
  protected readonly serialNumberDisplay = computed(() => withoutLeadingZeros(this.terms()?.meter.serialNumber));
  protected readonly filteredMeterhistory = computed(() => {
    const { data: list } = this.screen.history();
    const own = list.filter(({ serialNumber }) => isSameMeter(serialNumber, this.serialNumberDisplay()));
    // rows that name no tariff can't be paired, and would all be dropped
    return own.some(({ registerName }) => registerName) ? this.meterHistoryService.prepareMeterHistory(own) : own;
  });

  constructor() {
    this.screen.reloaded.pipe(takeUntilDestroyed()).subscribe(() => this.chosen.set(undefined));
  }

  protected segmentChanged({ meter }: ReadingTerms, serialNumber: string): void {
    this.entry.drafts.carryDate(meter.serialNumber, serialNumber);
    this.screen.closeHistory();
    this.chosen.set(serialNumber);
  }

  /** The meter stays in view, for the backend may ask about its reading. */
  protected submitMeter(terms: ReadingTerms): Promise<void> {
    this.chosen.set(terms.meter.serialNumber);
    return this.entry.submitMeter(terms);
  }
}
