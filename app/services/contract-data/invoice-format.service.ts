import { Injectable } from '@angular/core';
import { germanDay, laterFirst } from '../general/dates';
import { readNumber } from '../general/numbers';
import { injectTexts } from '../general/texts';
import type { FormattedInvoice, Invoice, InvoiceViewModel } from './invoice';

const tileLooks = {
  cancelled: { status: 'DASHBOARD.INVOICES.STATUS.CANCELLED', color: 'middlegrey' },
  credit: { status: 'DASHBOARD.INVOICES.STATUS.DEPOSIT', color: 'turquoise' },
  debit: { status: 'DASHBOARD.INVOICES.STATUS.DEBIT', color: 'red' },
  unknown: { status: '', color: 'middlegrey' },
} as const;

const typeOf = ({ amount }: Invoice): FormattedInvoice['type'] => ((amount?.value ?? 0) > 0 ? 'debit' : 'credit');

/** Nothing where the backend names no number: that is not a balance of 0. */
function unsignedAmount({ amount }: Invoice): Invoice['amount'] {
  const value = readNumber(amount?.value);
  return amount && value !== undefined ? { ...amount, value: Math.abs(value) } : undefined;
}

/** Invoices as the screens show them. Inbox and dashboard sort alike: a tile's place names the same invoice in the inbox. */
@Injectable({ providedIn: 'root' })
export class InvoiceFormatService {
  private readonly text = injectTexts();

  /** The latest due date first. */
  sortInvoices(list: Invoice[]): Invoice[] {
    return list.toSorted((a, b) => laterFirst(a.dueDate, b.dueDate) || laterFirst(a.to, b.to));
  }

  sortInvoiceDashboardModel(list: InvoiceViewModel[]): InvoiceViewModel[] {
    return list.toSorted((a, b) => laterFirst(a.unparsedDate, b.unparsedDate) || laterFirst(a.to, b.to));
  }

  formatInvoice(list: Invoice[]): FormattedInvoice[] {
    return list.map((invoice) => ({
      ...invoice,
      id: invoice.id?.toString().replace('ISU', ''),
      amount: unsignedAmount(invoice),
      type: typeOf(invoice),
    }));
  }

  createInvoiceDashboardModel(list: Invoice[]): InvoiceViewModel[] {
    return this.sortInvoiceDashboardModel(list.map((invoice) => this.toTile(invoice)));
  }

  /** "am 01.03.2024 fällig"; the empty text without a date. */
  formatDate(text: string | undefined): string {
    const date = germanDay(text);
    return date && this.text('DASHBOARD.INVOICES.LABEL.DUE_DATE', { date });
  }

  /** What an invoice's file is called, from whichever screen it is opened. */
  fileName({ from, to }: Pick<Invoice, 'from' | 'to'>, accountId: string): string {
    return `${this.text('MY_INVOICES.TEXT.FILENAME')}_${accountId}_${from ?? ''}-${to ?? ''}`;
  }

  private toTile(invoice: Invoice): InvoiceViewModel {
    const { id, links, from, to, cancelled, amount, dueDate } = invoice;
    const { value } = unsignedAmount(invoice) ?? {};
    const { status, color } = tileLooks[cancelled ? 'cancelled' : value === undefined ? 'unknown' : typeOf(invoice)];
    return {
      id,
      links,
      from,
      to,
      cancelled,
      color,
      status: this.text(status),
      value: String(value ?? ''),
      currency: this.text(amount?.currency),
      dueDate: this.formatDate(dueDate),
      unparsedDate: dueDate,
    };
  }
}
