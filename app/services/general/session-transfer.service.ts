import { inject, Injectable } from '@angular/core';
import { safeAddress } from '../../../design-system/foundations/address';
import { AppIdProvider } from '../config-providers/app-id.provider';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { UrlProvider } from '../config-providers/url.provider';
import type { Idp } from '../storage/login-storage.service';
import { TokenService } from './token.service';
import { transformObjectToUrlParameter } from './url-parts';

/** Takes a signed-in customer along to the supplier's web portal. */
@Injectable({ providedIn: 'root' })
export class SessionTransferService {
  private readonly tokenService = inject(TokenService);
  private readonly urlProvider = inject(UrlProvider);
  private readonly appIdProvider = inject(AppIdProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);

  /**
   * The address of the page that signs the customer in and goes on to `target`. It holds the tokens: never log it.
   * Environments without such a page, and customers without a session, or whose session ends meanwhile, get the bare
   * target.
   */
  async getSessionTransferUrl(target: string, encryptedId?: string): Promise<string> {
    const key = `SESSION_TRANSFER_${this.environmentProvider.environment.env}`;
    const page = safeAddress(this.urlProvider.find(key)?.url);
    // in a path the tokens would be logged like any address
    if (!page || !/[?#]/.test(page) || !safeAddress(target)) return target;
    const sessionEnded = this.tokenService.watchSession();
    const tokens = {
      access_token_legacy: await this.token('ciam', 'access'),
      id_token_legacy: await this.token('ciam', 'id'),
      access_token: await this.token('sf', 'access'),
      id_token: await this.token('sf', 'id'),
    };
    if (sessionEnded() || !tokens.id_token_legacy) return target;
    return (
      page +
      transformObjectToUrlParameter({
        ...tokens,
        state: encryptedId ? `${target}?cid=${encodeURIComponent(encryptedId)}` : target,
        usertypes: this.appIdProvider.userTypes.join(),
        instance_url: 'diravu-rudiv-azo',
      })
    );
  }

  /** Without one the portal asks who is there. */
  private async token(idp: Idp, kind: 'access' | 'id'): Promise<string> {
    return (await this.tokenService.getToken(idp, kind).catch(() => undefined)) ?? '';
  }
}
