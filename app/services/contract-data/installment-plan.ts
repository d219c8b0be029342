export interface InstallmentOption {
  numberOfPayments: number;
  amountPerPayment: number;
}

export interface OpenInvoiceItem {
  amount: number;
  dueDate: string;
}

/** How the open invoices could be paid by the month. */
export interface InstallmentPlanOffer {
  currency: string;
  openAmount: number;
  /** The fewest payments first. */
  installmentOptions?: InstallmentOption[];
  /** The first instalment can fall due on these two days and on any between them. */
  earliestStartDate: string;
  latestStartDate: string;
  /** What `openAmount` is made of. */
  originalItems?: OpenInvoiceItem[];
}

export interface InstallmentPlanAvailability {
  isAvailable: boolean;
}

/** An instalment of a plan that is only proposed. */
export interface InstallmentPlanSummaryEntry {
  dueDate: string;
  amount: number;
  currency: string;
}

export interface Installment {
  dueDate: string;
  amount: number;
  /** A text key, as with deductions. */
  status: string;
}

export interface InstallmentPlan {
  /** "ACTIVE" while it runs. */
  status: string;
  currency: string;
  /** What is left to pay. */
  openAmount: number;
  installments?: Installment[];
}

/** The inbox opens the wizard at one of these, with the navigation state `currentStep`. */
export const InstallmentPlanStep = { PLAN: 0, RATE: 1, START_DATE: 2, PREVIEW: 3 } as const;
export type InstallmentPlanStep = (typeof InstallmentPlanStep)[keyof typeof InstallmentPlanStep];
