import { inject, Injectable } from '@angular/core';
import { CachedLoad } from '../general/cached-load';
import { getLink, type ResourceLink } from '../general/resource-links';
import { NxService } from './nx.service';
import type { NxTariff } from './prices';

const source = '[src:app:services:contract:tariff.service]:';

/** The past, present and coming tariffs of the selected account of the newer platform. */
@Injectable({ providedIn: 'root' })
export class TariffService {
  private readonly nxService = inject(NxService);
  private readonly tariffs = new CachedLoad<NxTariff[]>(source, 'NX', [], { first: 'PENDING' });
  readonly nx = this.tariffs.state;

  getNx(force: boolean, links: ResourceLink[]): void {
    this.tariffs.load(force, getLink(links, 'tariffs'), (link) => this.nxService.getData(link));
  }
}
