/*
 * Loads the state of the second factor and switches the factor off, through the NX service for NX
 * accounts and through plain HTTP with gateway headers for the others. The private methods make
 * that choice, so the public ones only pass the account type on. A removal whose answer was lost
 * is settled by reading the status again. Its outcome is published on a stream before the matching
 * sheet opens, and neither happens once the session has ended.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { AccountType } from '../contract/contract-account';
import { NxService } from '../contract/nx.service';
import { demandRecord, LostAnswer } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { type Headers, HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { getLink, type ResourceLink } from '../general/resource-links';
import { TokenService } from '../general/token.service';
import { SentChanges } from '../general/sent-changes.service';
import { ModalService } from '../modal/modal.service';

const source = '[src:app:services:mfa:mfa.service]:';

export interface MfaStatus {
  hasMfaMethodRegistered?: boolean;
  enabled?: boolean;
}

/**
 * Either field is enough, and an absent one counts as false: {} is not protected.
 */
export const isProtected = ({ hasMfaMethodRegistered, enabled }: MfaStatus): boolean =>
  hasMfaMethodRegistered === true || enabled === true;

interface MfaDeleteStatus {
  /** Absent until the backend has answered. */
  success?: boolean;
}

/** Whether the customer signs in with a second factor, and the way back to one. */
@Injectable({ providedIn: 'root' })
export class MfaService {
  private readonly http = inject(HttpService);
  private readonly nxService = inject(NxService);
  private readonly tokenService = inject(TokenService);
  private readonly modalService = inject(ModalService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly sentChanges = inject(SentChanges);
  private readonly log = inject(LoggingService);
  private readonly mfaStatus = new CachedLoad<MfaStatus>(`${source} Failed to get MFA status!`, 'UNIFIED', {});
  readonly mfaStatusObs = this.mfaStatus.state;
  /**
   * Holds the last outcome for late subscribers, or {} while there is none.
   */
  private readonly deletion = new BehaviorSubject<MfaDeleteStatus>({});
  readonly mfaDeleteStatusObs = this.deletion.asObservable();

  getMfaStatus(force: boolean, links: ResourceLink[], type: AccountType): void {
    this.mfaStatus.load(force, this.addressFor(links, type), (url) => this.request(url, type));
  }

  /** Ends once the outcome is known; a sheet tells it to the customer, unless she has signed out. */
  async deactivateMfa(links: ResourceLink[], type: AccountType): Promise<void> {
    // Clears the outcome of an earlier attempt first. Without an address {} then stays in force
    // and no sheet opens.
    this.deletion.next({});
    const url = this.addressFor(links, type);
    if (!url) return;
    // Taken before the request goes out, so that a sign-out during it is noticed on success and on
    // failure alike.
    const sessionEnded = this.tokenService.watchSession();
    try {
      await this.delete(url, type).catch(async (error: unknown) => {
        // Gives a status only once it is unprotected: { enabled: false } is returned and lets the
        // removal count as done, while { enabled: true } gives undefined, which leaves the look-up
        // without a result.
        const switchedOff = async () => {
          const status = demandRecord(await this.request(url, type));
          return isProtected(status) ? undefined : status;
        };
        // An error other than a LostAnswer is thrown on without a look-up. A lost answer is thrown
        // on too if the look-up finds nothing.
        if (!(error instanceof LostAnswer && (await this.sentChanges.lookUp(switchedOff)))) throw error;
      });
      if (sessionEnded()) return;
      this.deletion.next({ success: true });
      const texts = { title: 'MFA.DEACTIVATE.SUCCESS.TITLE', text: 'MFA.DEACTIVATE.SUCCESS.TEXT' };
      void this.modalService.showSuccessModal(texts, 'router');
    } catch (error) {
      // Comes before the session check, so a failure is logged even after a sign-out.
      this.log.error(source, error);
      if (sessionEnded()) return;
      this.deletion.next({ success: false });
      const texts = { subTitle: ' ', description: 'MFA.DEACTIVATE.FAILED.TITLE', withContact: false };
      void this.modalService.showError(undefined, texts);
    }
  }

  private async request(url: string, type: AccountType): Promise<MfaStatus | undefined> {
    return type === 'NX'
      ? this.nxService.getData(url)
      : this.http.getData(url, undefined, undefined, await this.headers());
  }

  private async delete(url: string, type: AccountType): Promise<void> {
    if (type === 'NX') await this.nxService.deleteData(url);
    else await this.http.deleteData(url, undefined, undefined, await this.headers());
  }

  /**
   * Only NX accounts depend on the links; for the others the environment holds the address, so an
   * empty list will do.
   */
  private addressFor(links: ResourceLink[], type: AccountType): string | undefined {
    return type === 'NX' ? getLink(links, 'mfastatus') : this.environmentProvider.environment.sMfaStatusLegacy;
  }

  /**
   * Built for each request, with the id token that the token service gives at that moment.
   */
  private async headers(): Promise<Headers> {
    return this.nxService.gatewayHeaders(await this.tokenService.getToken(this.tokenService.getIdp(), 'id'));
  }
}
