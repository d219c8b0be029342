import { inject, Injectable } from '@angular/core';
import { Device } from '../../platform/device';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import type { AccountType } from './contract-account';
import { LookupService } from './lookup.service';

/** Whether the customer's backends can be reached. */
@Injectable({ providedIn: 'root' })
export class HealthcheckService {
  private readonly http = inject(HttpService);
  private readonly device = inject(Device);
  private readonly lookupService = inject(LookupService);
  private readonly tokenService = inject(TokenService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);
  backendAvailableLegacy?: boolean;
  backendAvailableNX?: boolean;

  /** One usable backend is enough. */
  async checkBackendHealth(): Promise<boolean> {
    const backendType = await this.lookupService.getBackendType();
    const checks: Promise<boolean>[] = [];
    if (backendType?.includes('NX')) checks.push(this.backendHealthCheckNX());
    if (backendType?.includes('Legacy')) checks.push(this.backendHealthCheckLegacy());
    return (await Promise.all(checks)).includes(true);
  }

  async backendHealthCheckLegacy(): Promise<boolean> {
    const { sApiEndpointZLC, sSystemStatusUrl } = this.environmentProvider.environment;
    return this.remember(
      'backendAvailableLegacy',
      this.backendHealthCheck(sApiEndpointZLC + sSystemStatusUrl, 'Legacy'),
    );
  }

  async backendHealthCheckNX(): Promise<boolean> {
    const { sSystemStatusUrlNX } = this.environmentProvider.environment;
    return this.remember('backendAvailableNX', this.backendHealthCheck(sSystemStatusUrlNX, 'NX'));
  }

  async backendHealthCheck(url: string, type: AccountType): Promise<boolean> {
    await this.device.ready;
    const token = this.environmentProvider.environment.sSystemStatusApiStaticToken;
    try {
      const answer = await this.http.getData<{ backendsAvailable?: unknown } | null>(url, undefined, undefined, {
        'Content-Type': 'application/json',
        ...(type === 'Legacy' && { Authorization: `Bearer ${token}` }),
      });
      return answer === null || answer.backendsAvailable === true;
    } catch (error) {
      this.log.error('Fehler beim Backend Health Check!', error);
      return false;
    }
  }

  /** A late answer must not replace what the next customer's check has found. */
  private async remember(mark: `backendAvailable${AccountType}`, check: Promise<boolean>): Promise<boolean> {
    const sessionEnded = this.tokenService.watchSession();
    const available = await check;
    if (!sessionEnded()) this[mark] = available;
    return available;
  }
}
