/*
 * Lists past readings under a headline and decides how many of them show and which pane starts
 * open. The load state steers the view: the list on success, an error card that asks the parent to
 * reload on failure, and just the headline otherwise. The request in asked sets both the open pane
 * and the first amount, and the show-more control may change the amount afterwards. When the list
 * reports where a pane has opened, the surrounding content is scrolled there.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, linkedSignal, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { LoadState } from '../../../services/general/cached-load';
import { LoggingService } from '../../../services/general/logging.service';
import { scrollToMiddle } from '../../../services/general/scrolling';
import type { MeterHistoryEntry } from '../../../services/meter/meter';
import type { MeterNavigationState } from '../../../services/meter/meter-navigation';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { ShowMoreComponent } from '../../../shell/show-more/show-more.component';
import { paneOf } from './history-rules';
import { MeterHistoryAccordionList } from './meterhistory-accordion-list.component';

/**
 * Positions count from 0, so a totalIndex of 2 is still within the first three, while 3 is the
 * fourth reading and makes all rows show.
 */
const shownAtFirst = 3;

/** The part of a meter page that lists the past readings. */
@Component({
  selector: 'app-meter-history',
  imports: [ErrorCardComponent, MeterHistoryAccordionList, ShowMoreComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline scheme="darkgrey" [size]="headlineSize()" [text]="'MY_METER.SUBTITLE.HISTORY' | translate" />
    @if (history().status === 'SUCCESS') {
      <meterhistory-accordion-list
        [meterhistory]="rows()"
        [status]="history().status"
        [numberOfVisibleElements]="amountOfMeterReadingsToDisplay()"
        [expandSerial]="asked().accordionSerial"
        [expandIndex]="expandIndex()"
        (autoScroll)="scrollTo($event)"
      />
      @if (rows().length > shownAtFirst) {
        <show-more
          [totalElements]="rows().length"
          [numberOfVisibleElements]="amountOfMeterReadingsToDisplay()"
          [initialNumberOfElementsToShow]="shownAtFirst"
          (toggleNumberOfElements)="amountOfMeterReadingsToDisplay.set($event)"
        />
      }
    } @else if (history().status === 'FAILED') {
      <app-error-card (reload)="reload.emit()" />
    }
  `,
  host: { class: 'stack' },
})
export class MeterHistoryComponent {
  /**
   * Comes from an ancestor: the component has to be placed inside an ion-content, or its creation
   * fails.
   */
  private readonly content = inject(IonContent);
  private readonly log = inject(LoggingService);
  readonly rows = input.required<MeterHistoryEntry[]>();
  /** What the rows were made of. */
  readonly history = input.required<LoadState<MeterHistoryEntry[]>>();
  /**
   * A new request also sets the amount of shown readings anew, which overrides what the customer
   * chose with show-more.
   */
  readonly asked = input.required<MeterNavigationState>();
  readonly headlineSize = input('h5');
  readonly reload = output();

  /**
   * Repeated as a field because the template can reach members of the class but not constants of
   * the module.
   */
  protected readonly shownAtFirst = shownAtFirst;
  /**
   * Needs the loaded list as well as the rows: totalIndex counts in the former, whereas the pane
   * is counted among the rows of one meter.
   */
  protected readonly expandIndex = computed(() => paneOf(this.asked(), this.history().data, this.rows()));
  /** All of them where the reading that was asked for lies further down. */
  protected readonly amountOfMeterReadingsToDisplay = linkedSignal(() =>
    (this.asked().totalIndex ?? 0) >= shownAtFirst ? this.rows().length : shownAtFirst,
  );

  protected scrollTo(top: number): Promise<void> {
    return scrollToMiddle(this.content, top, this.log);
  }
}
