import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { HttpService } from './http.service';
import { LoggingService } from './logging.service';

const source = '[src:app:services:general:address-lookup.service]:';

export interface ZipData {
  zipCodes: { zipCode: string | number; cities: { city: string }[] }[];
}

/** Completes addresses. Without an answer there is just nothing to suggest. */
@Injectable({ providedIn: 'root' })
export class AddressLookupService {
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);

  async getZipData(params: Record<string, string>): Promise<ZipData | undefined> {
    const { sAddressLookupZip, sAddressApiStaticToken } = this.environmentProvider.environment;
    try {
      return await this.http.getData<ZipData>(sAddressLookupZip, undefined, params, {
        Authorization: `Bearer ${sAddressApiStaticToken}`,
      });
    } catch (error) {
      this.log.error(source, error);
      return undefined;
    }
  }
}
