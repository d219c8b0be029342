import type { TranslateService } from '@ngx-translate/core';

/** Takes no umlauts, though some servers would. */
export const EMAIL_REGEXP =
  /^(?:[^<>()[\]\\.,;:\s@"äöüÄÖÜßẞ€]+(?:\.[^<>()[\]\\.,;:\s@"äöüÄÖÜßẞ€]+)*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i;

/** Whether the field holds an e-mail address; if not, the field says so. */
export function validateEmail(input: HTMLNuvraUiInputElement, translate: TranslateService): boolean {
  const valid = EMAIL_REGEXP.test(input.value ?? '');
  const message = translate.instant('MY_DATA.COMMUNICATION.VALIDATION.NEWEMAILADDRESS.EMAIL') as string;
  void input.handleCustomValidation(valid ? undefined : message);
  return valid;
}
