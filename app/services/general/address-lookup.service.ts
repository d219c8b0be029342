/*
 * Asks a web service for postcodes and for street names. Both lookups go through `ask`, which logs
 * a failed request and answers undefined, so callers need no catch for it.
 */
import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { HttpService } from './http.service';
import { LoggingService } from './logging.service';
import { insist } from './look-ups';
import type { PostcodeLookupResult } from './places';
import { isStringValid } from './usable-data';

const source = '[src:app:services:general:address-lookup.service]:';

/** Completes addresses. Without an answer there is just nothing to suggest. */
@Injectable({ providedIn: 'root' })
export class AddressLookupService {
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);

  getZipData(params: { query: string }): Promise<PostcodeLookupResult | undefined> {
    return this.ask('sAddressLookupZip', params);
  }

  /** `zipCode` is empty while no place is chosen. */
  async getStreetData(params: { streetName: string; zipCode: string }): Promise<string[] | undefined> {
    // The answer's type is not taken for granted: anything but a list becomes undefined, and
    // unusable entries are dropped. An empty list stays a list.
    const streets = await this.ask<unknown>('sAddressLookupStreet', params);
    return Array.isArray(streets) ? streets.filter(isStringValid) : undefined;
  }

  private async ask<T>(
    service: 'sAddressLookupZip' | 'sAddressLookupStreet',
    params: Record<string, string>,
  ): Promise<T | undefined> {
    // Read anew for each request, so that address and token come from the same current record.
    const { environment } = this.environmentProvider;
    try {
      const headers = { Authorization: `Bearer ${environment.sAddressApiStaticToken}` };
      // Without `await` a rejected request would leave the method past the catch below.
      return await insist(() => this.http.getData<T>(environment[service], undefined, params, headers));
    } catch (error) {
      this.log.error(source, error);
      return undefined;
    }
  }
}
