import { inject, Injectable } from '@angular/core';
import { AuthenticationService } from '../authentication/authentication.service';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { demandAnswer } from '../general/answers';
import { type Headers, HttpService, changeHeaders, readHeaders } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import {
  type AutoregistrationAccount,
  type BaseAccount,
  type ContractAccount,
  toBaseAccount,
} from './contract-account';

const source = '[src:app:services:contract:legacy.service]: ';

/** Speaks to the older backend. Answers with the body, or with nothing when nobody is signed in. */
@Injectable({ providedIn: 'root' })
export class LegacyService {
  private readonly http = inject(HttpService);
  private readonly authService = inject(AuthenticationService);
  private readonly tokenService = inject(TokenService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);

  getData<T>(url: string, client?: string): Promise<T | undefined> {
    return this.send(url, readHeaders, client, (address, headers) =>
      this.http.getData(address, undefined, undefined, headers),
    );
  }

  putData<T>(url: string, body: unknown, client?: string): Promise<T | undefined> {
    return this.send(url, changeHeaders, client, (address, headers) =>
      this.http.putData(address, body, undefined, headers),
    );
  }

  postData<T>(url: string, body: unknown, client?: string): Promise<T | undefined> {
    return this.send(url, changeHeaders, client, (address, headers) =>
      this.http.postData(address, body, undefined, headers),
    );
  }

  /** For later callers. */
  deleteData<T>(url: string, _body?: unknown, client?: string): Promise<T | undefined> {
    return this.send(url, changeHeaders, client, (address, headers) =>
      this.http.deleteData(address, undefined, undefined, headers),
    );
  }

  /** For a change that must not be taken for saved: while nobody is signed in it fails, in place of answering nothing. */
  async change<T>(method: 'POST' | 'PUT', url: string, body: unknown): Promise<T> {
    return demandAnswer(await (method === 'PUT' ? this.putData<T>(url, body) : this.postData<T>(url, body)));
  }

  getContractAccount(): Promise<ContractAccount[] | undefined> {
    return this.getData('/custrefsigns/v1?ignorePending=true');
  }

  getAutoregistrationContractAccounts(): Promise<AutoregistrationAccount[] | undefined> {
    return this.getData('/autoregistration/v1?ignorePending=true');
  }

  validateLegacyContract(body: AutoregistrationAccount & { zipCode: string }) {
    return this.change<{ success?: boolean }>('POST', '/autoregistration/v1?ignorePending=true', body);
  }

  /** Links of this backend are mostly paths below its base address. */
  createUrl(url: string | undefined): string {
    if (!url || url.startsWith('https') || url.includes('bankname')) return url ?? '';
    return this.environmentProvider.environment.sApiEndpointZLC + url;
  }

  /** What a read sends, also for a caller that fetches a file by itself. */
  async headers(client = '', first: Headers = readHeaders): Promise<Headers> {
    const token = (await this.tokenService.getToken('ciam', 'id')) ?? '';
    return { ...first, Authorization: `Bearer ${token}`, 'S-Client': client };
  }

  createBaseAccounts(accounts: ContractAccount[]): BaseAccount[] {
    return accounts.map((account) => toBaseAccount(account, 'Legacy'));
  }

  private async send<T>(
    url: string,
    first: Headers,
    client: string | undefined,
    request: (address: string, headers: Headers) => Promise<T>,
  ): Promise<T | undefined> {
    const address = this.createUrl(url);
    this.log.debug('APILINK: ', url);
    if (address) this.log.debug(source, 'Running in environment: ', this.environmentProvider.environment.env);
    if (!(await this.authService.isAuthenticated())) return undefined;
    return request(address, await this.headers(client, first));
  }
}
