import { inject, Injectable } from '@angular/core';
import { CachedLoad, type LoadState, refreshRequired } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { getLink, type ResourceLink } from '../general/resource-links';
import {
  type BaseContract,
  fromLegacyContract,
  fromNxContract,
  type LegacyContract,
  type NxContract,
  type NxContractList,
} from './contract';
import { LegacyService } from './legacy.service';
import { NxService } from './nx.service';

const source = '[src:app:services:contract:contract.service]:';
const noContracts: NxContractList = { itemName: '', items: [], links: [] };

/** The supply contracts of the selected account. */
@Injectable({ providedIn: 'root' })
export class ContractService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly log = inject(LoggingService);
  private readonly nxContracts = new CachedLoad<NxContractList>(source, 'NX', noContracts, { first: 'PENDING' });
  private readonly legacyContracts = new CachedLoad<LegacyContract[]>(source, 'Legacy', [], { first: 'PENDING' });
  readonly nx = this.nxContracts.state;
  readonly legacy = this.legacyContracts.state;

  /** `client` names the caller to the older backend. */
  getContracts(force: boolean, links: ResourceLink[], type: LoadState<unknown>['type'], client?: string): void {
    if (type === 'NX') {
      const empty = refreshRequired(this.nxContracts.cache.items, force);
      this.nxContracts.load(empty, getLink(links, 'contracts'), (link) => this.nxService.getData(link), {
        prepare: (list) => this.addEnergyTypeToContract(list),
      });
    } else if (type === 'Legacy') {
      this.legacyContracts.load(force, getLink(links, 'contracts_v2'), (link) =>
        this.legacyService.getData(link, client),
      );
    }
  }

  async getNxContract(links: ResourceLink[]): Promise<NxContract | undefined> {
    const link = getLink(links, 'contract');
    try {
      return link === undefined ? undefined : await this.nxService.getData(link);
    } catch (error) {
      this.log.error(source, error);
      return undefined;
    }
  }

  addEnergyTypeToContract(list: NxContractList): NxContractList {
    const items = list.items.map((item) => ({ ...item, energyType: item.heating ? 'HEATING' : item.division }));
    return { ...list, items };
  }

  convertToBaseContract(data: NxContractList | LegacyContract[], type: LoadState<unknown>['type']): BaseContract[] {
    if (type === 'NX') return (data as NxContractList).items.map(fromNxContract);
    if (type === 'Legacy') return (data as LegacyContract[]).map(fromLegacyContract);
    const message = `Couldnt match the type ${type} within function convertToBaseContract`;
    this.log.warn(source, message);
    throw new Error(message);
  }
}
