import { differenceInCalendarDays, parseISO } from 'date-fns';
import type { NxAccount } from '../../customers/customer';
import { day, daysLater, german } from '../../day';
import { type BilledYear, billedYears, prepayment, prices, roundToCents } from '../../figures';
import { demandBody } from '../../refusal';
import { type Supply, supplyStart } from '../../supply';
import type { Asked } from '../area';
import { type AskedOfEither, demand, sendFile } from './files';
import { sendLetter } from './postbox';

export interface Invoice {
  id: string;
  from: string;
  to: string;
  dueDate: string;
  status: string;
  amount: { value: number; currency: string };
  /** Newer platform. */
  cancelled?: boolean;
  /** In kWh; only the file tells it. */
  consumption: number;
}

type Billed = Omit<BilledYear, 'cost'>;

const euros = new Intl.NumberFormat('de-DE', { minimumFractionDigits: 2 });

/** A debit is open until its day. */
function invoiceOf(id: string, { from, to, consumption, balance }: Billed, backend: 'NX' | 'Legacy'): Invoice {
  const dueDate = daysLater(to, 21);
  const open = balance > 0 && dueDate >= day(0);
  const invoice = { id, from, to, dueDate, consumption, amount: { value: balance, currency: 'EUR' } };
  if (backend === 'Legacy') return { ...invoice, status: open ? 'OPEN' : 'PAID' };
  return { ...invoice, id: `ISU${id}`, status: open ? 'Unbezahlt' : 'Bezahlt', cancelled: false };
}

const numberOf = ({ id }: Supply, count: number) => `${id}${String(count).padStart(3, '0')}`;

/** One for each billed year, oldest first. */
export const invoicesOf = (supply: Supply, backend: 'NX' | 'Legacy'): Invoice[] =>
  billedYears(supply)
    .reverse()
    .map((year, place) => invoiceOf(numberOf(supply, place + 1), year, backend));

/** Of three and more, the last but one replaces an invoice that rested on an estimate and was cancelled. */
export function nxInvoicesOf(supply: Supply): Invoice[] {
  const invoices = invoicesOf(supply, 'NX');
  const replacement = invoices.at(-2);
  if (!replacement || invoices.length < 3) return invoices;
  const estimated = {
    ...replacement,
    id: `ISU${numberOf(supply, 0)}`,
    dueDate: daysLater(replacement.dueDate, -7),
    amount: { ...replacement.amount, value: roundToCents(replacement.amount.value + 96.39) },
    cancelled: true,
  };
  return [...invoices, estimated];
}

export const listInvoices = ({ account, href }: AskedOfEither) =>
  demand(account.resources.invoices).map((invoice) => ({
    ...invoice,
    consumption: undefined,
    links: [{ rel: 'self', href: href('invoicefile', { id: invoice.id }) }],
  }));

export function invoiceFile(asked: AskedOfEither): void {
  const invoices = asked.account.resources.invoices;
  const { id, from, to, dueDate, consumption, amount } = demand(
    invoices?.find((one) => one.id === asked.req.query['id']),
  );
  sendFile(asked, `Rechnung ${id.replace('ISU', '')}`, [
    `Zeitraum ${german(from)} bis ${german(to)}`,
    `Verbrauch ${consumption} kWh`,
    `${amount.value > 0 ? 'Zahlungsbetrag' : 'Guthaben'} ${euros.format(Math.abs(amount.value))} EUR`,
    `Fällig am ${german(dueDate)}`,
  ]);
}

/** Bills the days since the last invoice, by the highest reading that is known. */
export function produceInvoice({ req, account }: Asked<NxAccount>): void {
  demandBody(req);
  const { supply, resources } = account;
  const invoices = demand(resources.invoices);
  const billedUntil = [supplyStart(supply), ...invoices.map(({ to }) => to)].sort().at(-1)!;
  const share = differenceInCalendarDays(parseISO(day(0)), parseISO(billedUntil)) / 365;
  if (share <= 0) return;
  const billedReading = supply.readings[0]!;
  const reading = Math.max(billedReading, ...(resources.meterhistory ?? []).map(({ readingResult }) => readingResult));
  const { consumption } = billedYears({ ...supply, readings: [reading, billedReading] })[0]!;
  const { workingPrice, basePrice } = prices[supply.division];
  const paid = Math.floor(share * 12) * prepayment(supply);
  const balance = roundToCents((consumption * workingPrice) / 100 + share * basePrice - paid);
  const billed = { from: daysLater(billedUntil, 1), to: day(0), consumption, balance };
  invoices.push(invoiceOf(numberOf(supply, invoices.length + 1), billed, 'NX'));
  sendLetter(account, 'Zwischenabrechnung');
}
