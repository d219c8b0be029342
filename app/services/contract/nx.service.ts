import { inject, Injectable } from '@angular/core';
import { AuthenticationService } from '../authentication/authentication.service';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { type Headers, HttpService, changeHeaders, readHeaders } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import { type BaseAccount, type ContractAccount, toBaseAccount } from './contract-account';

const source = '[src:app:services:contract:nx.service]: ';

/** Speaks to the newer platform. Answers with the body, or with nothing when nobody is signed in. */
@Injectable({ providedIn: 'root' })
export class NxService {
  private readonly http = inject(HttpService);
  private readonly authService = inject(AuthenticationService);
  private readonly tokenService = inject(TokenService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);

  async getData<T>(url: string): Promise<T | undefined> {
    if (!(await this.authService.isAuthenticated())) return undefined;
    return this.http.getData(url, undefined, undefined, await this.prepare(url, readHeaders));
  }

  async putData<T>(url: string, body: unknown): Promise<T> {
    return this.http.putData(url, body, undefined, await this.prepare(url, changeHeaders));
  }

  async postData<T>(url: string, body: unknown): Promise<T> {
    return this.http.postData(url, body, undefined, await this.prepare(url, changeHeaders));
  }

  async deleteData<T>(url: string): Promise<T> {
    return this.http.deleteData(url, undefined, undefined, await this.prepare(url, changeHeaders));
  }

  getContractAccount(): Promise<ContractAccount[] | undefined> {
    return this.getData(`${this.environmentProvider.environment.sApiEndpointNexaltNew}/links`);
  }

  /** What a read sends, also for a caller that fetches a file by itself. */
  async headers(first: Headers = readHeaders): Promise<Headers> {
    const accessToken = await this.tokenService.getToken('sf', 'access');
    return {
      ...first,
      id_token: (await this.tokenService.getToken('sf', 'id')) ?? '',
      access_token: accessToken ?? '',
      ...this.appCredentials(),
    };
  }

  /** The platform's gateway serves customers of the older backend too, by their first login. */
  gatewayHeaders(idToken: string | undefined): Headers {
    return { ...this.appCredentials(), Authorization: `Bearer ${idToken ?? ''}` };
  }

  createBaseAccounts(accounts: ContractAccount[]): BaseAccount[] {
    return accounts.map((account) => toBaseAccount(account, 'NX'));
  }

  private prepare(url: string, first: Headers): Promise<Headers> {
    this.log.debug(source, 'API: ', url);
    this.log.debug(source, 'Running in environment: ', this.environmentProvider.environment.env);
    return this.headers(first);
  }

  private appCredentials(): Headers {
    const { sNXEndpointClientId, sNXEndpointClientSecret } = this.environmentProvider.environment;
    return { client_id: sNXEndpointClientId, client_secret: sNXEndpointClientSecret };
  }
}
