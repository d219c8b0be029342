/*
 * Decides which start dates and instalments count, and builds the instalment tables as HTML text.
 * Both table functions turn each entry into cells through paymentCells and hand them to table,
 * which adds titles and markup. Since table inserts cells as they are, escaping has to happen
 * before, where a cell is made. The next date and the remaining count share one filter, so they
 * can't disagree.
 */
import { isFuture, isWithinInterval, startOfDay } from 'date-fns';
import type {
  Installment,
  InstallmentPlan,
  InstallmentPlanOffer,
  InstallmentPlanSummaryEntry,
} from '../../../services/contract-data/installment-plan';
import { formateDateToDisplay, readDate } from '../../../services/general/dates';
import { escapeHtml } from '../../../services/general/escape-html';
import { readNumber } from '../../../services/general/numbers';
import type { TextOf } from '../../../services/general/texts';
import { withDecimalComma } from '../../../services/prepayments/money';
import { paymentStatus } from '../../../services/prepayments/payment-status';

/** Both ends belong to the window. */
export function isOfferedStartDate(date: string, offer: InstallmentPlanOffer | undefined): boolean {
  // A missing offer or an unreadable date leaves a gap here, and the answer is then false.
  const [day, start, end] = [date, offer?.earliestStartDate, offer?.latestStartDate].map(readDate);
  // The start is moved to midnight, so a time of day in it can't shut out the first day.
  return !!day && !!start && !!end && isWithinInterval(day, { start: startOfDay(start), end });
}

const shortDate = (text: string | undefined) => formateDateToDisplay(readDate(text));

/**
 * A missing or unreadable due date becomes 0, the start of 1970, and so counts as past.
 */
const upcoming = ({ installments }: InstallmentPlan): Installment[] =>
  (installments ?? []).filter(({ dueDate }) => isFuture(readDate(dueDate) ?? 0));

/** Empty when the last instalment is past. */
export const getNextDueDate = (plan: InstallmentPlan): string => shortDate(upcoming(plan)[0]?.dueDate);

/**
 * Counts instalments, which equals months as long as one falls due in each.
 */
export const getRemainingMonths = (plan: InstallmentPlan): number => upcoming(plan).length;

export function summaryTable(entries: InstallmentPlanSummaryEntry[], text: TextOf): string {
  const rows = entries.map((entry) => paymentCells(entry, text(entry.currency)));
  return table(['DUE_DATE', 'AMOUNT'], rows, text);
}

const statusColors: Partial<Record<string, string>> = { OUTSTANDING: 'red', FULLY_PAID: 'turquoise' };

export function planTable({ installments, currency }: InstallmentPlan, text: TextOf): string {
  const rows = (installments ?? []).map((installment) => {
    // Looked up by the raw state, not its translation; a state that isn't listed gets dark grey.
    const color = `var(--nuvra-${statusColors[installment.status] ?? 'darkgrey'})`;
    // The text is escaped before the markup goes round it; escaping the whole would show the tags.
    const status = `<b style="color: ${color}">${escapeHtml(paymentStatus(installment.status, text))}</b>`;
    return [...paymentCells(installment, text(currency)), status];
  });
  return table(['DUE_DATE', 'AMOUNT', 'STATUS'], rows, text);
}

function paymentCells({ dueDate, amount }: Installment | InstallmentPlanSummaryEntry, currency: string): string[] {
  const number = readNumber(amount);
  // An amount that can't be read gives an empty cell, without a lone currency. 1234.5 with €
  // becomes "1234,50 €".
  return [shortDate(dueDate), number === undefined ? '' : escapeHtml(`${withDecimalComma(number)} ${currency}`)];
}

/**
 * Each row needs as many cells as there are columns, in the same order. Only the titles are
 * escaped here.
 */
function table(columns: string[], rows: string[][], text: TextOf): string {
  const row = (tag: string, cells: string[]) => `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join('')}</tr>`;
  const titles = columns.map((column) => escapeHtml(text(`INSTALLMENT_PLAN.SUMMARY.INSTALLMENT_PLAN.${column}`)));
  const body = rows.map((cells) => row('td', cells)).join(' ');
  return `<table><thead>${row('th', titles)}</thead><tbody>${body}</tbody></table>`;
}
