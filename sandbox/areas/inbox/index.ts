import type { Area } from '../area';
import { answerCase, type Case, casesOf, readCase } from './cases';
import { type Invoice, invoiceFile, invoicesOf, listInvoices, nxInvoicesOf, produceInvoice } from './invoices';
import { type Letter, letterFile, lettersOf, listPostbox } from './postbox';

export interface LegacyInboxResources {
  /** The answer adds the links and counts what is unread. */
  postbox: { documents: Letter[] };
  invoices: Invoice[];
}

export interface NxInboxResources {
  postbox: { documents: Letter[]; cases: Case[] };
  invoices: Invoice[];
  comments: object;
  produceInvoice: object;
}

const routes = {
  'GET postbox': listPostbox,
  'GET document': letterFile,
  'GET invoices': listInvoices,
  'GET invoicefile': invoiceFile,
};

export const inbox: Area<NxInboxResources, LegacyInboxResources> = {
  nx: {
    resources: (supply) => ({
      postbox: { documents: lettersOf(supply, 'NX'), cases: casesOf(supply) },
      invoices: nxInvoicesOf(supply),
      comments: {},
      produceInvoice: {},
    }),
    routes: { ...routes, 'GET case': readCase, 'PUT comments': answerCase, 'POST produceInvoice': produceInvoice },
  },
  legacy: {
    resources: (supply) => ({
      postbox: { documents: lettersOf(supply, 'Legacy') },
      invoices: invoicesOf(supply, 'Legacy'),
    }),
    routes,
  },
};
