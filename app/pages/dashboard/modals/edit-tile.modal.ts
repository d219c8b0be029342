import { NgTemplateOutlet } from '@angular/common';
import { afterNextRender, Component, CUSTOM_ELEMENTS_SCHEMA, inject, Injector, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import type { ReorderEndCustomEvent } from '@ionic/core/components';
import { TranslatePipe } from '@ngx-translate/core';
import { fromEvent, map, startWith } from 'rxjs';
import { LoggingService } from '../../../services/general/logging.service';
import { DashboardStorageService } from '../../../services/storage/dashboard-storage.service';
import { TickedDirective } from '../../../shell/form/typed.directive';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';

const source = '[src:app:pages:dashboard:modals:edit-tile.modal]:';

/** The dashboard changes when the sheet is out of the way, so that the customer sees it. */
const closingTime = 600;

/** Lets the customer choose the dashboard's tiles and their order. */
@Component({
  selector: 'app-edit-tile',
  imports: [IonFooter, IonReorder, IonReorderGroup, NgTemplateOutlet, SheetComponent, TickedDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'edit-tile.modal.html',
  styleUrls: ['../../../shell/sheet/sheet.css', 'edit-tile.modal.css'],
})
export class EditTileModal {
  private readonly dashboardStorageService = inject(DashboardStorageService);
  private readonly log = inject(LoggingService);
  private readonly injector = inject(Injector);
  protected readonly close = sheetCloser();
  protected readonly lowScreen = toSignal(
    fromEvent(window, 'resize').pipe(
      startWith(undefined),
      map(() => innerHeight < 500),
    ),
  );
  protected readonly tileSections = signal(this.dashboardStorageService.dashboardTiles());

  protected changeSelection(active: boolean, key: string): void {
    this.tileSections.update((tiles) => tiles.map((tile) => (tile.key === key ? { ...tile, active } : tile)));
  }

  protected doReorder({ detail }: ReorderEndCustomEvent): void {
    detail.complete(false); // the template moves the rows
    this.move(detail.from, detail.to);
  }

  /** For those who can't drag. A row that is moved loses the focus. */
  protected moveByKey(event: Event, from: number, to: number): void {
    event.preventDefault();
    if (to < 0 || to >= this.tileSections().length) return;
    this.move(from, to);
    afterNextRender(() => (event.target as HTMLElement).focus(), { injector: this.injector });
  }

  protected async onConfirm(): Promise<void> {
    setTimeout(() => void this.dashboardStorageService.saveDashboardLayout(this.tileSections()), closingTime);
    try {
      await this.close();
    } catch (error) {
      this.log.error(source, 'Error while saving the layout to the secure storage', error);
    }
  }

  private move(from: number, to: number): void {
    const tiles = [...this.tileSections()];
    tiles.splice(to, 0, ...tiles.splice(from, 1));
    this.tileSections.set(tiles);
  }
}
