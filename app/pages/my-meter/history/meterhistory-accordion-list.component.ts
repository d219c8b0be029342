/*
 * Groups the visible readings by meter and reports the screen position of a pane that should come
 * into view. The groups are computed from the readings and the visible amount, so both may change
 * at any time. A pane is known by the index of its group and its own index within that group; both
 * go into an element id, by which the pane is found again in the DOM. The position goes out
 * through autoScroll, and scrolling is left to the parent.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { LoadState } from '../../../services/general/cached-load';
import { germanDay, germanMonth } from '../../../services/general/dates';
import { germanNumber } from '../../../services/general/numbers';
import { injectTexts } from '../../../services/general/texts';
import type { MeterHistoryEntry } from '../../../services/meter/meter';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { MeterNumberComponent } from '../meter-number.component';
import { isSameMeter } from '../serial-number';
import { groupByMeter, reasonOf, valuesOf } from './history-rules';

/** Past readings by meter, each in a pane of its own. */
@Component({
  selector: 'meterhistory-accordion-list',
  imports: [FormEntryComponent, MeterNumberComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'meterhistory-accordion-list.component.html',
  styleUrl: 'meterhistory-accordion-list.component.css',
})
export class MeterHistoryAccordionList {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly meterhistory = input.required<MeterHistoryEntry[]>();
  readonly status = input.required<LoadState<unknown>['status']>();
  /**
   * Counts readings over all meters, not per meter: with 3 and the readings A, A, B, B, meter A
   * gets two panes and B one.
   */
  readonly numberOfVisibleElements = input.required<number>();
  /** The meter whose open pane is brought into view. */
  readonly expandSerial = input<string>();
  /** The pane that is open at first, counted within its meter; -1 for none. */
  readonly expandIndex = input(-1);
  /** Where on the screen a pane stands that has opened. */
  readonly autoScroll = output<number>();

  protected readonly meters = computed(() => groupByMeter(this.meterhistory(), this.numberOfVisibleElements()));
  protected readonly text = injectTexts();
  /**
   * This and the next fields only hand imported functions to the template, which can't see
   * imports.
   */
  protected readonly germanDay = germanDay;
  protected readonly germanMonth = germanMonth;
  protected readonly germanNumber = germanNumber;
  protected readonly valuesOf = valuesOf;
  protected readonly reasonOf = reasonOf;

  protected paneId(group: number, pane: number): string {
    // The panes have to carry this very id, since show looks them up by it.
    return `meterHistoryAccordion${group}${pane}`;
  }

  protected showNewest(group: number, openPanes: string): void {
    // Takes the last index of a comma-separated list: "0,2" leads to pane 2. An empty text means
    // that none is open, and without the check it would become pane 0.
    if (openPanes) this.show(group, Number(openPanes.split(',').at(-1)));
  }

  protected showExpanded(): void {
    // If no meter matches, the group is -1; no element has such an id, and show does nothing. The
    // same goes for a pane of -1.
    const group = this.meters().findIndex(({ serialNumber }) => isSameMeter(serialNumber, this.expandSerial()));
    this.show(group, this.expandIndex());
  }

  private show(group: number, pane: number): void {
    // Searches below this component only, and finds a pane only once it has been rendered.
    const element = this.host.querySelector(`#${this.paneId(group, pane)}`);
    // The top is measured from the edge of the viewport, not of the scrolled content, so it holds
    // just for the moment of the call.
    if (element) this.autoScroll.emit(element.getBoundingClientRect().top);
  }
}
