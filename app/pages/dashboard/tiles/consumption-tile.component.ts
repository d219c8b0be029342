import { Component, computed, inject, type Signal } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest } from 'rxjs';
import type { ConsumptionViewModel } from '../../../services/consumption/consumption';
import { ConsumptionFormatService } from '../../../services/consumption/consumption-format.service';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import { ContractService } from '../../../services/contract/contract.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import type { LoadState } from '../../../services/general/cached-load';
import { ConsumptionForecastComponent } from '../../../shell/consumption/consumption-forecast.component';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen, loadWithDashboard } from '../dashboard-screen';
import { ContractList } from './contract-list';
import { TileComponent } from './tile.component';

/** How much energy each year took: one chart, or on the older backend one for each contract. */
@Component({
  selector: 'app-consumption-tile',
  imports: [ConsumptionForecastComponent, TileComponent],
  template: `
    <app-tile key="CONSUMPTION">
      @for (chart of charts(); track $index) {
        <nuvra-consumption-forecast
          [consumption]="chart"
          [showPrognosis]="showPrognosis()"
          [busy]="chart.status === 'INIT' || chart.status === 'PENDING'"
          [error]="chart.status === 'FAILED'"
          (reload)="screen.reload()"
        />
      }
    </app-tile>
  `,
})
export class ConsumptionTileComponent {
  private readonly type = injectBackend();
  private readonly consumptionService = inject(ConsumptionService);
  private readonly consumptionFormatService = inject(ConsumptionFormatService);
  private readonly featureProvider = inject(FeatureProvider);
  protected readonly screen = inject(DashboardScreen);
  protected readonly showPrognosis = computed(
    () => this.featureProvider.features[`showConsumptionPrognosis${this.type}`] === true,
  );
  protected readonly charts = this.type === 'NX' ? this.loadNx() : this.loadLegacy();

  private loadNx(): Signal<LoadState<ConsumptionViewModel[]>[]> {
    loadWithDashboard(({ id, links }) => this.consumptionService.getNx(true, id, links));
    const years = toSignal(this.consumptionService.nx, { requireSync: true });
    return computed(() => [
      { ...years(), data: this.consumptionFormatService.createConsumptionDashboardModel(years().data) },
    ]);
  }

  /** Each contract names the address of its consumption. */
  private loadLegacy(): Signal<LoadState<ConsumptionViewModel[]>[]> {
    const contracts = inject(ContractList).state;
    // with the years the backend is asked for the forecast, or not
    combineLatest([inject(ContractService).legacy, toObservable(this.showPrognosis)])
      .pipe(takeUntilDestroyed())
      .subscribe(([{ status, data }]) => {
        if (status === 'SUCCESS') this.consumptionService.getLegacy(true, data);
      });
    const years = toSignal(this.consumptionService.legacy, { requireSync: true });
    return computed(() => {
      const charts = this.consumptionFormatService.createConsumptionDashboardModelLegacy(years());
      return charts.length ? charts.map(({ consumptions }) => consumptions) : [{ ...contracts(), data: [] }];
    });
  }
}
