import { inject } from '@angular/core';
import { EmailValidationService } from '../../services/general/email-validation.service';
import { LoggingService } from '../../services/general/logging.service';
import { passes } from '../../services/general/validation-result';
import { CheckedField } from '../../shell/form/checked-field';
import { invalid, type Verdict } from './contact-lists';

/** An address that is checked outside. While the service is out of reach the last verdict stands, without a value. */
export function emailField(source: string, quiet: number): CheckedField<Verdict> {
  const emailValidationService = inject(EmailValidationService);
  const log = inject(LoggingService);
  return new CheckedField<Verdict>({
    quiet,
    async check(text) {
      const answer = await emailValidationService.validateEmail(text);
      return passes(answer) ? { valid: true, value: answer.value ?? text } : invalid.emails;
    },
    failed(error, previous = { valid: true }) {
      log.error(source, 'Failed to validate email', error);
      return { ...previous, value: undefined };
    },
  });
}

/** What a save takes from a field. */
export const valueOf = (field: CheckedField<Verdict>): string => field.result()?.value ?? field.text();

/** A field that is still being checked doesn't keep the customer from saving: the save waits for it. */
export const isRejected = (field: CheckedField<Verdict>): boolean => field.result()?.valid === false;
