/*
 * Prepares a consumption history for its template: the recent years, the figures of the header and
 * the place of the chart. The parent hands in the list, and everything derived from it goes
 * through `years`, so header and chart agree on the same entries. Loading is left to the parent,
 * which is asked through `reload`.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsumptionViewModel } from '../../services/consumption/consumption';
import { germanNumber } from '../../services/general/numbers';
import { ErrorCardComponent } from '../error-card/error-card.component';
import { ConsumptionChartComponent } from './consumption-chart.component';
import { chartPlace, forecastOf } from './forecast';

/** The last five years of consumption, and how the running one will compare. */
@Component({
  selector: 'nuvra-consumption-forecast',
  imports: [ErrorCardComponent, ConsumptionChartComponent, IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'consumption-forecast.component.html',
  styleUrl: 'consumption-forecast.component.css',
  host: { class: 'panel', '[class.beside]': "chartPlace() === 'beside'" },
})
export class ConsumptionForecastComponent {
  /** The earliest year first. */
  readonly consumption = input<{ data: ConsumptionViewModel[] }>();
  readonly showPrognosis = input(false);
  readonly busy = input(false);
  readonly error = input(false);
  readonly reload = output();
  /**
   * Counts from the end, so 2018 to 2024 becomes 2020 to 2024. Before any data has come the list
   * is empty, which leaves `forecast` and `chartPlace` undefined.
   */
  protected readonly years = computed(() => this.consumption()?.data.slice(-5) ?? []);
  protected readonly forecast = computed(() => forecastOf(this.years()));
  protected readonly chartPlace = computed(() => chartPlace(this.years()));
  protected readonly germanNumber = germanNumber;
}
