/*
 * Checks where a correction leads once it is taken. The service is replaced by one that always
 * succeeds, and the calls to `navigateBack` are compared with the expected list, which is empty
 * after a switch of account.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/common';
import { expect, test, vi } from 'vitest';
import { ResetService } from '../../../services/general/reset.service';
import { InvoiceCorrectionService } from '../../../services/postbox/invoice-correction.service';
import { startPhone } from '../../../test/phone';
import { Correction } from './correction';

test.each([
  ['leads back to the invoices', false, [['/tabs/inbox/nx', { state: { segment: 'invoices' } }]]],
  ['leaves the customer where she is after a switch of account', true, []],
])('a correction that is taken %s', async (_, switched, navigations) => {
  const navigateBack = vi.fn();
  // The switch falls into the sending itself, after `submit` has begun to watch the account.
  const submitInvoiceCorrection = async () => {
    if (switched) TestBed.inject(ResetService).contractSwitch();
    return true;
  };
  startPhone({}, [
    { provide: ElementRef, useValue: new ElementRef(document.createElement('div')) },
    { provide: NavController, useValue: { navigateBack } },
    { provide: InvoiceCorrectionService, useValue: { submitInvoiceCorrection } },
  ]);
  // `Correction` calls `inject` in its fields, which throws outside an injection context.
  await TestBed.runInInjectionContext(() => new Correction('')).submit('Name');
  expect(navigateBack.mock.calls).toEqual(navigations);
});
