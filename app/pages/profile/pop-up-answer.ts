import { inject } from '@angular/core';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import type { NbaAnswer } from '../../services/nba/nba';
import { NbaService } from '../../services/nba/nba.service';
import { sheetCloser } from '../../shell/sheet/sheet-closer';

/** For the pop-up of this campaign: closes it with the customer's answer, and tells that to the service, once. */
export function popUpAnswer(campaign: 'OKO' | 'Consent'): (answer: NbaAnswer) => Promise<unknown> {
  const nbaService = inject(NbaService);
  const close = sheetCloser<NbaAnswer>();
  const account = inject(ContractAccountService).getSelectedContract(); // another may be selected once it is saved
  let closed: Promise<unknown> | undefined;
  return (answer) => {
    if (closed) return closed;
    closed = close(answer);
    nbaService.putNBA(campaign, answer, undefined, undefined, account);
    return closed;
  };
}
