import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { ContractAccount } from '../contract/contract-account';
import { ContractAccountService, type SelectedContractAccount } from '../contract/contract-account.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { transformObjectToUrlParameter } from '../general/url-parts';
import { NbaAnswer, type NbaResponse, type NbaUpdate } from './nba';

const source = '[src:app:services:nba:nba.service]:';

/** Asks the campaign service what to propose for the selected account of the newer platform, and tells it the answers. */
@Injectable({ providedIn: 'root' })
export class NbaService {
  private readonly nxService = inject(NxService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);
  private readonly campaigns = new CachedLoad<NbaResponse | undefined>(
    `${source} Failed to fetch NBAs!`,
    'NX',
    undefined,
  );
  readonly nbaObs = this.campaigns.state;
  /** The answers, for later callers. */
  readonly NBA_YES = NbaAnswer.YES;
  readonly NBA_NO = NbaAnswer.NO;
  private readonly asked = new Set<string>();

  constructor() {
    inject(ResetService).logouts.subscribe(() => this.asked.clear());
  }

  /** Whether a pop-up has asked the customer about a campaign since signing in, whatever the service has made of it. */
  wasAsked(campaign: string): boolean {
    return this.asked.has(campaign);
  }

  ask(campaign: string): void {
    this.asked.add(campaign);
  }

  getNBA(force: boolean): void {
    const { contract: selected } = this.contractAccountService.getSelectedContract();
    this.campaigns.load(force, selected, (account) => this.read(account));
  }

  /** A failure is only logged: the pop-up that asked has closed by now. */
  putNBA(
    campaign: string,
    value: NbaAnswer,
    location = 'Dashboard',
    process = 'Pop Up',
    account = this.contractAccountService.getSelectedContract(),
  ): void {
    this.send({ campaign, value, location, process }, account).catch((error) =>
      this.log.error(source, 'Failed to update NBAs!', error),
    );
  }

  private read({ id, loggedWkcid }: ContractAccount): Promise<NbaResponse | undefined> {
    const query = transformObjectToUrlParameter({ wkcId: loggedWkcid ?? '', contractNumber: id, promote: 'no' });
    return this.nxService.getData(`${this.environmentProvider.environment.sNBAEndpoint}?${query}`);
  }

  private async send(
    answered: Omit<NbaUpdate, 'contractNumber' | 'wkcId'>,
    { id, contract: account }: SelectedContractAccount,
  ): Promise<void> {
    if (!account) throw new Error('No account is selected');
    const update: NbaUpdate = { ...answered, contractNumber: id, wkcId: account.loggedWkcid };
    const { sNBAEndpoint } = this.environmentProvider.environment;
    const answer = await this.nxService.putData<{ status?: unknown } | null>(sNBAEndpoint, update);
    if (answer?.status !== 200) return;
    if (this.contractAccountService.getSelectedContract().id === id) this.getNBA(true);
    this.log.debug(source, 'NBA updated succesfully!');
  }
}
