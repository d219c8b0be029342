/*
 * Checks how `InvoiceFormatService` turns invoices into inbox entries and dashboard tiles. The
 * same input goes through both paths, so that order, sign and missing amounts can be compared, and
 * the German texts are loaded because the tiles carry translated words.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { beforeEach, describe, expect, test } from 'vitest';
import german from '../../../assets/i18n/de.json';
import { startPhone } from '../../test/phone';
import type { Invoice } from './invoice';
import { InvoiceFormatService } from './invoice-format.service';

describe('invoices', () => {
  let service: InvoiceFormatService;

  beforeEach(() => {
    startPhone();
    TestBed.inject(TranslateService).setTranslation('de', german);
    TestBed.inject(TranslateService).use('de');
    service = TestBed.inject(InvoiceFormatService);
  });

  test('stand in the same order in the inbox and on the dashboard', () => {
    // Two invoices share the due date 2024-03-01, so the end of their period decides: 2024-01-31
    // comes before 2023-12-31. The one without a date goes last.
    const list: Invoice[] = [
      { id: 'old', dueDate: '2023-03-01', to: '2023-01-31' },
      { id: 'undated' },
      { id: 'earlier period', dueDate: '2024-03-01', to: '2023-12-31' },
      { id: 'later period', dueDate: '2024-03-01', to: '2024-01-31' },
    ];
    const order = ['later period', 'earlier period', 'old', 'undated'];
    expect(service.createInvoiceDashboardModel(list).map(({ id }) => id)).toEqual(order);
    // Sorting works on a copy; the caller's list keeps its order.
    expect(list[0]?.id).toBe('old');
    expect(service.sortInvoices(list).map(({ id }) => id)).toEqual(order);
  });

  test('show no amount where the backend names none', () => {
    // The cast is needed because the type does not allow the null.
    const invoice = { amount: { value: null, currency: 'EUR' } } as unknown as Invoice;
    expect(service.formatInvoice([invoice])[0]?.amount).toBeUndefined();
    // `typeOf` alone would call a missing amount a credit, so the tile has to look for the number
    // first.
    expect(service.createInvoiceDashboardModel([invoice])[0]).toMatchObject({ value: '', status: '' });
  });

  // A 0 counts as a credit and is shown as 0, not as empty. Cancelling changes the tile's text and
  // colour, but the type stays debit.
  test.each([
    [30, false, 'debit', { value: '30', status: 'Zahlungsbetrag', color: 'red' }],
    [0, false, 'credit', { value: '0', status: 'Guthaben', color: 'turquoise' }],
    [-12.5, false, 'credit', { value: '12.5', status: 'Guthaben', color: 'turquoise' }],
    [30, true, 'debit', { value: '30', status: 'Storniert', color: 'middlegrey' }],
  ])('of %d euros (cancelled: %s) are a %s', (value, cancelled, type, tile) => {
    const invoice = { id: 'ISU12ISU', dueDate: '2024-03-01', amount: { value, currency: 'EUR' }, cancelled };
    // Only the first ISU is cut from the id, so ISU12ISU becomes 12ISU; the tile below keeps the
    // whole id.
    expect(service.formatInvoice([invoice])).toMatchObject([{ id: '12ISU', type, amount: { value: Math.abs(value) } }]);
    // The sign is dropped on a copy: -12.5 must still be there in the invoice passed in.
    expect(invoice.amount.value).toBe(value);
    expect(service.createInvoiceDashboardModel([invoice])).toMatchObject([
      { ...tile, id: 'ISU12ISU', currency: '€', dueDate: 'am 01.03.2024 fällig' },
    ]);
  });
});
