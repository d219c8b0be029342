import { inject, Injectable } from '@angular/core';
import { AppIdProvider } from '../config-providers/app-id.provider';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import type { BackendType } from './contract-account';
import { NxService } from './nx.service';

export interface ApplicationLookupResult {
  /** At least one backend has a usable account. */
  canUseApp: boolean;
  /** The newer platform has one, so a second sign-in is due. */
  isNxMigrated: boolean;
}

const nothingFound: ApplicationLookupResult = { canUseApp: false, isNxMigrated: false };

interface AppLookupResponse {
  appIds: { appId: string | number; existForApp: boolean; status?: string }[];
  WKCID?: string;
}

/** Finds out on which backend the customer lives. */
@Injectable({ providedIn: 'root' })
export class LookupService {
  private readonly http = inject(HttpService);
  private readonly nxService = inject(NxService);
  private readonly tokenService = inject(TokenService);
  private readonly appIdProvider = inject(AppIdProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);
  /** Kept for the app's run, until a look-up finds another. */
  backendType?: BackendType;
  /** The customer's group. */
  wkcId = '';

  async applicationLookup(): Promise<ApplicationLookupResult> {
    this.appIdProvider.userTypes = [];
    this.wkcId = '';
    const sessionEnded = this.tokenService.watchSession();
    try {
      const idToken = (await this.tokenService.getToken(this.tokenService.getIdp(), 'id')) ?? '';
      const { appIds, WKCID } = await this.request(idToken);
      if (sessionEnded()) return nothingFound;
      const legacyId = this.appIdProvider.getId('germanSalesAppId');
      const nxId = this.appIdProvider.getId('nxAppId');
      for (const { appId: id, existForApp, status } of appIds) {
        const appId = String(id);
        if (![legacyId, nxId].includes(appId) || existForApp !== true) continue;
        if (!['ACTIVE', 'PENDING'].includes(String(status).toUpperCase())) continue;
        this.wkcId = appId === legacyId ? this.wkcIdOf(idToken) : (WKCID ?? '');
        this.appIdProvider.userTypes.push(appId);
      }
      const legacy = this.appIdProvider.userTypes.includes(legacyId);
      const nx = this.appIdProvider.userTypes.includes(nxId);
      if (legacy || nx) this.backendType = legacy && nx ? 'LegacyNX' : nx ? 'NX' : 'Legacy';
      this.log.info('Customer Backend System:', this.backendType);
      return { canUseApp: legacy || nx, isNxMigrated: nx };
    } catch (error) {
      this.log.error('Error while fetching account', error);
      return nothingFound;
    }
  }

  async getBackendType(): Promise<BackendType | undefined> {
    await this.appIdProvider.getAppIdsFromFirebaseRemoteConfig();
    if (!this.backendType) await this.applicationLookup();
    return this.backendType;
  }

  private request(idToken: string): Promise<AppLookupResponse> {
    const query = this.appIdProvider.getLookupIds().map((id) => `appId=${id}`);
    const url = this.environmentProvider.environment.sNewLookupApplicationUrl + query.join('&');
    return this.http.getData(url, undefined, undefined, this.nxService.gatewayHeaders(idToken));
  }

  private wkcIdOf(idToken: string): string {
    const payload = this.tokenService.parseJwt(idToken);
    if (!payload?.custom_attributes) throw new Error('The ID token names no customer group');
    return payload.custom_attributes.WKCID ?? '';
  }
}
