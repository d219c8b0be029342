import type { AccountType } from '../../../services/contract/contract-account';
import type { Invoice } from '../../../services/contract-data/invoice';
import { germanDay } from '../../../services/general/dates';
import { type TextOf, textOfCode } from '../../../services/general/texts';

// The page counts invoices in the whole sorted list, as the dashboard does. The accordion counts the panes it holds,
// which are fewer while cancelled invoices are hidden. `listed` leads from the one count to the other.

/** The places of the invoices that get a pane. */
export const listedPlaces = (invoices: Invoice[], type: AccountType, withCancelled: boolean): number[] =>
  invoices.flatMap(({ cancelled }, place) =>
    type === 'Legacy' || cancelled === false || (cancelled === true && withCancelled) ? [place] : [],
  );

/** What the accordion is to open. Where the wanted invoices have no pane, it is the first. */
export function toPaneIndexes(places: number[], listed: number[]): string {
  const panes = places.map((place) => listed.indexOf(place)).filter((pane) => pane >= 0);
  return places.length > 0 && panes.length === 0 ? '0' : panes.join();
}

/** The invoices that the accordion reports as open. */
export const toPlaces = (paneIndexes: string, listed: number[]): number[] =>
  paneIndexes.split(',').flatMap((pane) => listed[parseInt(pane)] ?? []);

export const paneId = (place: number): string => `inboxInvoiceAccordion${place}`;

/** The billing period; without one, the invoice's number. */
export function paneTitleOf({ id, from, to, cancelled }: Invoice): string {
  const period = [from, to].map(germanDay).filter(Boolean).join(' - ');
  return [cancelled && '✕', period || id].filter(Boolean).join(' ');
}

const statusColors: Record<AccountType, Record<string, string | undefined>> = {
  NX: { Bezahlt: 'turquoise' },
  Legacy: { PAID: 'turquoise', OPEN: 'darkgrey' },
};

/** The name and the colour of the state of payment. */
export function invoiceStatusOf({ status, cancelled }: Invoice, type: AccountType, text: TextOf) {
  const named = (code: string) => textOfCode(text, 'MY_INVOICES.PROPERTY.STATUS', code);
  if (cancelled) return { label: named('CANCELLED'), color: 'middlegrey' };
  return status ? { label: named(status), color: statusColors[type][status] ?? 'red' } : undefined;
}
