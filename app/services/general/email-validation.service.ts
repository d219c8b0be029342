/*
 * Sends an address to the validation endpoint of the current environment and hands back its
 * answer, provided that it is a record.
 */
import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { demandRecord } from './answers';
import { HttpService } from './http.service';
import type { ValidationResult } from './validation-result';

/** Has an e-mail address checked outside. Fails without a verdict. */
@Injectable({ providedIn: 'root' })
export class EmailValidationService {
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);

  async validateEmail(value: string): Promise<ValidationResult> {
    // Encoding keeps signs with a meaning in a query intact: "a+b" is sent as "a%2Bb", as a bare
    // plus may be read as a space.
    const url = `${this.environmentProvider.environment.emailValidation}?value=${encodeURIComponent(value)}`;
    return demandRecord(await this.http.getData<ValidationResult>(url));
  }
}
