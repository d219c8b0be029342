/*
 * Follows `createInvoice` from the request for a new invoice to the published outcome and the
 * reload of the list. The answers are held back or removed to see what happens when the account
 * changes, a second request overtakes the first, or the backend refuses.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { InvoiceService } from './invoice.service';

describe('an invoice that is asked for at once', () => {
  let phone: TestPhone;
  let service: InvoiceService;
  const links = [
    { rel: 'invoices', href: 'https://nx/invoices' },
    { rel: 'produceInvoice', href: 'https://nx/produce' },
  ];

  beforeEach(() => {
    phone = startPhone({ answers: { '/produce': {}, '/invoices': [{ id: 'new' }] } });
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(InvoiceService);
  });

  test('joins the list', async () => {
    await service.createInvoice(links);
    expect((await firstValueFrom(service.createInvoiceNxObs)).status).toBe('SUCCESS');
    // Polled because `createInvoice` starts the reload without waiting for it.
    await expect.poll(async () => (await firstValueFrom(service.nx)).data).toEqual([{ id: 'new' }]);
  });

  test('is not fetched for an account that was left meanwhile', async () => {
    const created = service.createInvoice(links);
    // Comes before the answer to the POST, so `sameAccount()` is false by then and `getNx` is not
    // called.
    TestBed.inject(ResetService).contractSwitch();
    await created;
    expect((await firstValueFrom(service.nx)).status).toBe('INIT');
  });

  test('is told to the reading that it is about, not to the next one', async () => {
    const first = later<object>();
    phone.answers['/produce'] = () => first.promise;
    const created = service.createInvoice(links);
    // The first POST must have reached the phone before the answer is replaced, or it would get
    // the one that never comes.
    await expect.poll(() => phone.requests).toHaveLength(1);
    phone.answers['/produce'] = () => later().promise;
    // Not awaited, since its answer never arrives.
    void service.createInvoice(links);
    first.give({});
    await created;
    // The first outcome is dropped because `creation` already holds the second call's state
    // object, and `publish` compares by identity.
    expect((await firstValueFrom(service.createInvoiceNxObs)).status).toBe('PENDING');
  });

  test('is told as failed when the backend refuses', async () => {
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    phone.answers = {};
    // Resolves in spite of the refusal: the error is logged and reaches the screen only as the
    // FAILED state.
    await service.createInvoice(links);
    expect((await firstValueFrom(service.createInvoiceNxObs)).status).toBe('FAILED');
  });
});
