/*
 * Draws yearly consumption as bars on a canvas and puts the same figures into the canvas's label
 * for screen readers. An effect that runs after rendering hands the years to `draw`, which loads
 * the chart code on demand and creates the chart. Each run has its own abort signal, so a chart
 * lasts only until the years change or the component goes.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  Injector,
  input,
  viewChild,
} from '@angular/core';
import type { ConsumptionViewModel } from '../../services/consumption/consumption';
import { germanNumber } from '../../services/general/numbers';

/** One bar for each year; that of a forecast is an outline. */
@Component({
  selector: 'app-consumption-chart',
  template: '<canvas #canvas role="img" [attr.aria-label]="inWords()"></canvas>',
  styles: `
    :host {
      position: relative;
      display: block;
      height: 100px;
      min-width: 0;
    }

    canvas {
      position: absolute;
      max-width: 100%; /* it is 300 by 150 px until the chart's code has come */
      max-height: 100%;
    }
  `,
})
export class ConsumptionChartComponent {
  private readonly injector = inject(Injector);
  readonly years = input.required<ConsumptionViewModel[]>();
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  protected readonly inWords = computed(() =>
    this.years()
      .map(({ displayYear, consumption, status }) => `${displayYear}: ${germanNumber(consumption)} kWh, ${status}`)
      .join('; '),
  );

  constructor() {
    afterRenderEffect((onCleanup) => {
      const gone = new AbortController();
      // The effect tracks `years()` because it is read here, before anything is awaited; the
      // canvas is read after the import and isn't tracked.
      void this.draw(this.years(), gone.signal);
      onCleanup(() => gone.abort());
    });
  }

  private async draw(years: ConsumptionViewModel[], gone: AbortSignal): Promise<void> {
    const { ChartService } = await import('../../services/consumption/chart.service');
    // The years can change during the import. A chart made after the abort would never hear the
    // event that destroys it, and would keep the canvas.
    if (gone.aborted) return;
    const chart = this.injector.get(ChartService).createChart(
      years.map(({ consumption }) => consumption),
      years.map(({ displayYear }) => displayYear),
      years.map(({ isPrognosis }) => `rgba(30, 162, 177, ${isPrognosis ? 0 : 1})`),
      'bar',
      this.canvas().nativeElement,
    );
    gone.addEventListener('abort', () => chart.destroy());
  }
}
