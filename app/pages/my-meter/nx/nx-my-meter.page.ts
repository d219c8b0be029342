/*
 * Shows one meter with its reading form and its history. MeterScreen supplies the loaded data,
 * from which the computed signals derive the first terms, the serial number, the prepared history
 * and the section. ReadingEntry works on the same screen and sends what the customer enters. Which
 * blocks appear is decided in nxMeterSection, so a change to those conditions belongs there.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { InformationBoxComponent } from '../../../shell/information-box/information-box.component';
import { TappableDirective } from '../../../shell/tappable/tappable.directive';
import { contactOpener } from '../../contact/open-contact';
import { MeterScreen } from '../meter-screen';
import { meterPageParts } from '../meter-page-parts';
import { ReadingEntry } from '../reading/reading-entry';
import { withoutLeadingZeros } from '../serial-number';
import { nxMeterSection } from './nx-meter-rules';

/** The meter of an account on the newer platform: a new reading, and the past ones. */
@Component({
  selector: 'app-nx-my-meter',
  imports: [meterPageParts, InformationBoxComponent, TappableDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nx-my-meter.page.html',
})
export class NxMyMeterPage {
  private readonly featureProvider = inject(FeatureProvider);
  private readonly meterHistoryService = inject(MeterHistoryService);
  protected readonly contact = contactOpener();
  protected readonly screen = new MeterScreen('NX');
  /**
   * Must come after `screen`, which it receives, and must be built in an injection context, since
   * its constructor sets up an effect.
   */
  protected readonly entry = new ReadingEntry(this.screen);

  protected readonly terms = computed(() => this.screen.terms().at(0));
  protected readonly serialNumberDisplay = computed(() => withoutLeadingZeros(this.terms()?.meter.serialNumber));
  protected readonly filteredMeterhistory = computed(() =>
    this.meterHistoryService.prepareMeterHistory(this.screen.history().data),
  );
  /**
   * The rules take the first history entry as the newest, so this relies on the history being
   * sorted with the latest reading first. Without a meter, allowsReading is false and the service
   * is not asked.
   */
  protected readonly section = computed(() => {
    const meter = this.terms()?.meter;
    return nxMeterSection({
      deliveryStatus: this.screen.account.record()?.deliveryStatus,
      meter,
      allowsReading: meter !== undefined && this.screen.allowsReading(meter),
      newestReading: this.screen.history().data[0],
      showMeterUpdate: Boolean(this.featureProvider.features.showMeterUpdateNX),
    });
  });
}
