import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { demandRecord } from './answers';
import { HttpService } from './http.service';
import { insist } from './look-ups';
import type { ValidationResult } from './validation-result';

/** With `oldmode` a number of either kind passes. */
export type PhoneKind = { type: 'PHONE' | 'MOBILE' } | { oldmode: 'true' };

export type PhoneCheck = { value: string; format: 'true' } & PhoneKind;

/** Has a landline or mobile number checked outside. Fails without a verdict. */
@Injectable({ providedIn: 'root' })
export class PhoneValidationService {
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);

  validatePhone(params: PhoneCheck): Promise<ValidationResult> {
    const { phoneValidation, sAddressApiStaticToken } = this.environmentProvider.environment;
    return insist(async () =>
      demandRecord(await this.http.getData<ValidationResult>(phoneValidation, sAddressApiStaticToken, params)),
    );
  }
}
