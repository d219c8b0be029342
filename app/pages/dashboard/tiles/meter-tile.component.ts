/*
 * Shows the meter readings of the dashboard's backend as a row of cards, one for each reading. The
 * backend type picks both the service stream and the formatter, and the result is a computed list
 * that the template and the navigation read alike. Because both use the same list, a card's
 * position in the template is also the reading's position in `meterHistory()`. The heading link
 * appears once that list has an entry and leads to its first reading.
 */
import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { backendSegment } from '../../../services/contract/contract-account';
import { germanNumber } from '../../../services/general/numbers';
import { MeterFormatService } from '../../../services/meter/meter-format.service';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardComponent } from '../../../shell/card/card.component';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen } from '../dashboard-screen';
import { tileList } from './tile-list';
import { TileComponent } from './tile.component';

/** The past readings. A tap leads to the reading in the meter page's history. */
@Component({
  selector: 'app-meter-tile',
  imports: [CardComponent, CardSliderComponent, TileComponent],
  template: `
    <app-tile key="METER" [withLink]="meterHistory().length > 0" (showAll)="navigateMeterHistory(0)">
      <nuvra-card-slider [status]="state().status" [length]="meterHistory().length" (reload)="screen.reload()">
        @for (reading of meterHistory(); track $index) {
          <nuvra-card
            class="swiper-slide"
            [index]="$index + 1"
            [items]="$count"
            [header]="reading.readingDate"
            [title]="germanNumber(reading.readingResult) + ' ' + reading.readingUnit"
            [subTitle]="reading.status"
            [subTitleColor]="reading.subTitleColor"
            (click)="navigateMeterHistory($index)"
          />
        }
      </nuvra-card-slider>
    </app-tile>
  `,
})
export class MeterTileComponent {
  private readonly type = injectBackend();
  private readonly meterFormatService = inject(MeterFormatService);
  private readonly nav = inject(NavController);
  protected readonly screen = inject(DashboardScreen);
  protected readonly state = tileList(inject(MeterHistoryService), { NX: 'meterhistory', Legacy: 'meterhistory' });
  /**
   * Each backend has its own formatter, but the template relies on both giving the same fields,
   * among them `readingDate`, `readingResult`, `indexBySerial` and `serial`.
   */
  protected readonly meterHistory = computed(() =>
    this.type === 'NX'
      ? this.meterFormatService.createHistoryDashboardViewModelNX(this.state().data)
      : this.meterFormatService.createHistoryDashboardViewModelLegacy(this.state().data),
  );
  protected readonly germanNumber = germanNumber;

  /**
   * `totalIndex` counts through the whole list, while `indexBySerial` is the position that the
   * formatter gave the reading for its serial. Both travel in the navigation state, together with
   * the serial itself. If the list has no entry at that index, the two values taken from the
   * reading are undefined and the navigation still takes place.
   */
  protected navigateMeterHistory(totalIndex: number): void {
    const reading = this.meterHistory()[totalIndex];
    const state = { totalIndex, expandAccordion: reading?.indexBySerial, accordionSerial: reading?.serial };
    void this.nav.navigateRoot(`/tabs/my-meter/${backendSegment(this.type)}`, { state });
  }
}
