import type { ResourceLink } from '../general/resource-links';

/** An invoice as both backends list it. */
export interface Invoice {
  /** May begin with the billing system's marker "ISU". */
  id?: string;
  /** The billing period. */
  from?: string;
  to?: string;
  dueDate?: string;
  /** Older backend: PAID, OPEN, PARTLY_PAID, DUE. Newer platform: "Bezahlt", "Unbezahlt". */
  status?: string;
  /** Above 0 the customer pays; else it is a credit. */
  amount?: { value: number; currency: string };
  /** Empty where there is no file. */
  links?: ResourceLink[];
  /** Newer platform. */
  cancelled?: boolean;
}

/** An invoice as the inbox shows it: the amount has no sign, the number no marker. */
export interface FormattedInvoice extends Invoice {
  type: 'debit' | 'credit';
}

/** An invoice as a tile of the dashboard shows it. */
export interface InvoiceViewModel extends Pick<Invoice, 'id' | 'links' | 'from' | 'to' | 'cancelled'> {
  /** Without its sign, and not yet in German notation: "12.5". */
  value: string;
  currency: string;
  status: string;
  /** "am 01.03.2024 fällig" */
  dueDate: string;
  color: 'middlegrey' | 'turquoise' | 'red';
  unparsedDate?: string;
}
