import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { HttpTransport } from '../../platform/http-transport';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { ModalService } from '../modal/modal.service';
import { ContractStorageService } from '../storage/contract-storage.service';
import { type Idp, type IdpTokens, LoginStorageService, type TokenRecord } from '../storage/login-storage.service';
import { LoginNotRenewed } from './answers';
import { HttpService } from './http.service';
import { LoggingService } from './logging.service';
import { isNotingReading } from './navigation';
import { NetworkService } from './network.service';
import { endsLogin } from './refusals';
import { ResetService } from './reset.service';
import { isStringValid } from './usable-data';

const source = '[src:app:services:general:token.service]: ';

/** A token is taken for due this long before it expires. */
const reserve = 60_000;

interface TokenAnswer {
  id_token?: string;
  access_token?: string;
  refresh_token?: string | null;
}

export interface TokenPayload {
  /** In seconds since 1970. */
  exp?: number;
  nonce?: string;
  custom_attributes?: { WKCID?: string };
}

const none = (): IdpTokens => ({ idToken: '', refreshToken: '', accessToken: '', expiryTime: 0 });

/** Holds the signed-in customer's tokens, and renews them when one is asked for that is due. */
@Injectable({ providedIn: 'root' })
export class TokenService {
  private readonly http = inject(HttpService);
  private readonly transport = inject(HttpTransport);
  private readonly log = inject(LoggingService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly contractStorage = inject(ContractStorageService);
  private readonly resetService = inject(ResetService);
  private readonly networkService = inject(NetworkService);
  private readonly modalService = inject(ModalService);
  private readonly nav = inject(NavController);
  private tokens: TokenRecord = { ciam: none(), sf: none() };
  /** Counts sign-outs: what is answered to an ended session is dropped. */
  private session = 0;
  /** Shared by all who need a token meanwhile: a refresh token may serve only once. */
  private runningRefreshes: Partial<Record<Idp, Promise<void>>> = {};

  setTokens(which: 'all', record: TokenRecord | undefined): Promise<void>;
  setTokens(which: Idp, tokens: IdpTokens): Promise<void>;
  async setTokens(which: Idp | 'all', tokens?: TokenRecord | IdpTokens): Promise<void> {
    if (which === 'all') this.tokens = { ciam: none(), sf: none(), ...(tokens as TokenRecord | undefined) };
    else this.tokens = { ...this.tokens, [which]: tokens as IdpTokens };
    const stored = await this.loginStorage.storeLoginData(this.tokens);
    this.log.info(source, 'Storing of credentials was successful', stored);
  }

  getTokens(): TokenRecord {
    return this.tokens;
  }

  /** Every session ends here. */
  clearTokens(): void {
    void this.transport.clearCookies();
    this.session++;
    this.runningRefreshes = {};
    this.tokens = { ciam: none(), sf: none() };
  }

  /** For whoever waits for an answer: tells afterwards whether the session that asked for it has ended. */
  watchSession(): () => boolean {
    const { session } = this;
    return () => session !== this.session;
  }

  /** The provider whose login makes a session: never the second one alone. */
  getIdp(): 'ciam' | undefined {
    return isStringValid(this.tokens.ciam.idToken) ? 'ciam' : undefined;
  }

  /**
   * Fails with `LoginNotRenewed` for a token that has expired while its provider is in trouble. It also fails when the
   * session ends meanwhile: what was asked for must not go on with the next customer's tokens.
   */
  async getToken(idp: Idp | undefined, kind: 'access' | 'id'): Promise<string | undefined> {
    if (!idp) return '';
    const { expiryTime, accessToken, refreshToken } = this.tokens[idp];
    if (!this.validateAccessToken(expiryTime, accessToken)) {
      if (!isStringValid(refreshToken)) return undefined;
      const sessionEnded = this.watchSession();
      try {
        await this.refreshToken(idp);
      } catch (error) {
        if (error instanceof LoginNotRenewed) {
          // in its last minute the old token still serves
          if (!isStringValid(accessToken) || expiryTime <= Date.now()) throw error;
        } else {
          this.log.error(source, 'Error while refreshing token', error); // such as a sheet whose code can't be fetched
          if (!sessionEnded()) return undefined;
        }
      }
      if (sessionEnded()) throw new Error('The session has ended');
    }
    return kind === 'access' ? this.tokens[idp].accessToken : this.tokens[idp].idToken;
  }

  refreshToken(idp: Idp): Promise<void> {
    const running = this.runningRefreshes;
    return (running[idp] ??= this.requestTokens(idp).finally(() => delete running[idp]));
  }

  private async requestTokens(idp: Idp): Promise<void> {
    const sessionEnded = this.watchSession();
    const { sOAuthEndpointCiam, sOAuthEndpointSf } = this.environmentProvider.environment;
    try {
      const params = this.getParams(idp);
      const answer = await this.http.refreshTokenPostData<TokenAnswer | null>(
        idp === 'ciam' ? sOAuthEndpointCiam : sOAuthEndpointSf,
        params,
        undefined,
        { 'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8' },
      );
      const { id_token = '', access_token, refresh_token } = answer ?? {};
      if (sessionEnded()) return this.revoke(idp, refresh_token);
      const payload = this.parseJwt(id_token);
      if (!payload || !isStringValid(access_token)) throw new Error('The answer holds no usable tokens');
      if (!refresh_token) this.log.warn(source, 'Didnt receive a new refresh token in response! Reusing old one...');
      void this.setTokens(idp, {
        idToken: id_token,
        accessToken: access_token,
        refreshToken: refresh_token || params.refresh_token,
        expiryTime: (payload.exp ?? 0) * 1000,
      });
    } catch (error) {
      this.log.error(source, 'Error in refreshing access token', error);
      // a missing connection has been told already
      if (sessionEnded() || !this.networkService.internetConnectivitySubject.value) return;
      if (!endsLogin(error)) throw new LoginNotRenewed('The identity provider is in trouble', { cause: error });
      await this.endSession(this.tokens[idp].refreshToken);
    }
  }

  /**
   * Sends the revocations for this session and for a kept one that was not opened, and does not wait for their answers.
   * `spared` is refused already, or the next session's too.
   */
  async revokeOAuthTokens(spared = ''): Promise<void> {
    const { tokens } = this;
    const kept = await this.loginStorage.getLoginData();
    for (const idp of ['sf', 'ciam'] as const)
      for (const token of new Set([tokens[idp].refreshToken, kept?.[idp]?.refreshToken]))
        if (token !== spared) this.revoke(idp, token);
  }

  /** Sends the revocation of a token that nobody needs any more, if there is one. */
  revoke(idp: Idp, token: string | null | undefined): void {
    if (!isStringValid(token)) return;
    const { sSfTokenRevocationEndpoint, sCiamTokenRevocationEndpoint } = this.environmentProvider.environment;
    const endpoint = idp === 'ciam' ? sCiamTokenRevocationEndpoint : sSfTokenRevocationEndpoint;
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    this.http.getData(endpoint, undefined, { token }, headers).then(
      (answer) => this.log.debug(source, 'request response:', answer),
      (error) => this.log.error(source, 'Error while revoking OAuth tokens.', error),
    );
  }

  validateAccessToken(expiryTime: number, accessToken: string): boolean {
    return isStringValid(accessToken) && expiryTime - reserve >= Date.now();
  }

  /** What a token says; nothing if it cannot be read. */
  parseJwt(token: string | undefined): TokenPayload | undefined {
    try {
      const base64 = token!.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/');
      const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
      return JSON.parse(new TextDecoder().decode(bytes)) as TokenPayload;
    } catch {
      return undefined;
    }
  }

  getParams(idp: Idp): { grant_type: string; refresh_token: string; client_id: string } {
    const { sCiamClientId, sSfClientId } = this.environmentProvider.environment;
    return {
      grant_type: this.loginStorage.refreshProperty,
      refresh_token: this.tokens[idp].refreshToken,
      client_id: idp === 'ciam' ? sCiamClientId : sSfClientId,
    };
  }

  private async endSession(refused: string): Promise<void> {
    this.log.debug(source, 'Clear storage and redirect to login');
    const revoked = this.revokeOAuthTokens(refused);
    this.clearTokens();
    this.loginStorage.forgetChoice();
    this.resetService.logout();
    await revoked;
    await this.loginStorage.removeLoginDataFromStorage();
    await this.contractStorage.removeContractSelection();
    if (!isNotingReading()) await this.nav.navigateRoot('/login');
    await this.modalService.showError('login', {
      title: 'global.SESSION_EXPIRED',
      subTitle: 'global.MIGRATED-CUSTOMER-INFO',
      description: ' ',
      withContact: false,
    });
  }
}
