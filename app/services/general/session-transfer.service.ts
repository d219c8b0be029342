import { inject, Injectable } from '@angular/core';
import { safeAddress } from '../../../design-system/foundations/address';
import { AppIdProvider } from '../config-providers/app-id.provider';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { UrlProvider } from '../config-providers/url.provider';
import { transformObjectToUrlParameter } from './helper.service';
import { TokenService } from './token.service';

/** Takes a signed-in customer along to the supplier's web portal. */
@Injectable({ providedIn: 'root' })
export class SessionTransferService {
  private readonly tokenService = inject(TokenService);
  private readonly urlProvider = inject(UrlProvider);
  private readonly appIdProvider = inject(AppIdProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);

  /**
   * The address of the page that signs the customer in and goes on to `target`. It holds the tokens: never log it.
   * Environments without such a page get the bare target.
   */
  async getSessionTransferUrl(target: string, encryptedId?: string): Promise<string> {
    const key = `SESSION_TRANSFER_${this.environmentProvider.environment.env}`;
    const page = safeAddress(this.urlProvider.find(key)?.url);
    // in a path the tokens would be logged like any address
    if (!page || !/[?#]/.test(page) || !safeAddress(target)) return target;
    return (
      page +
      transformObjectToUrlParameter({
        access_token_legacy: (await this.tokenService.getToken('ciam', 'access')) ?? '',
        id_token_legacy: (await this.tokenService.getToken('ciam', 'id')) ?? '',
        access_token: (await this.tokenService.getToken('sf', 'access')) ?? '',
        id_token: (await this.tokenService.getToken('sf', 'id')) ?? '',
        state: encryptedId ? `${target}?cid=${encodeURIComponent(encryptedId)}` : target,
        usertypes: this.appIdProvider.userTypes.join(),
        instance_url: 'diravu-rudiv-azo',
      })
    );
  }
}
