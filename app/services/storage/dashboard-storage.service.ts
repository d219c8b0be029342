import { inject, Injectable, signal } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import { recordsOf } from '../general/usable-data';
import { LocalStorageService } from './local-storage.service';

const source = '[src:app:services:storage:dashboard-storage.service]:';
const key = 'dashboardLayout';

const tileKeys = ['INVOICE', 'METER', 'PAYMENT', 'CONTRACT', 'CONSUMPTION', 'PROFILE'] as const;
export type TileKey = (typeof tileKeys)[number];
export const isTileKey = (name: string): name is TileKey => tileKeys.some((known) => known === name);

export interface DashboardTile {
  /** A `TileKey`, unless another version of the app has stored it. */
  key: string;
  active: boolean;
  /** Its place among the defaults. What orders the tiles is the list alone. */
  position: number;
}

const defaultTiles = tileKeys.map((tile, position): DashboardTile => ({
  key: tile,
  active: tile !== 'PROFILE',
  position,
}));

/** Which tiles the dashboard shows, in which order. It belongs to the phone, whoever is signed in. */
@Injectable({ providedIn: 'root' })
export class DashboardStorageService {
  private readonly storage = inject(LocalStorageService);
  private readonly log = inject(LoggingService);
  private readonly tiles = signal(defaultTiles);
  readonly dashboardTiles = this.tiles.asReadonly();
  private readonly read = signal(false);
  /** Until the stored layout is known, the tiles are the default ones. */
  readonly known = this.read.asReadonly();

  constructor() {
    void this.initDashboard().finally(() => this.read.set(true));
  }

  async saveDashboardLayout(tiles: DashboardTile[]): Promise<void> {
    this.tiles.set(tiles);
    if (!(await this.storage.saveEntry(key, tiles))) this.log.error(source, 'Error while storing dashboard data');
  }

  /** Tiles that were added since the layout was stored come last. */
  mergeDashboardConfigStorageAndDefault(stored: DashboardTile[]): DashboardTile[] {
    return [...stored, ...defaultTiles.filter((tile) => !stored.some((known) => known.key === tile.key))];
  }

  private async initDashboard(): Promise<void> {
    const stored = await this.storage.getEntry<DashboardTile[]>(key);
    if (Array.isArray(stored)) this.tiles.set(this.mergeDashboardConfigStorageAndDefault(recordsOf(stored)));
    else if (stored !== undefined) this.log.error(source, 'Error while loading dashboard data', stored);
  }
}
