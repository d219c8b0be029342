import { reloadApp } from '../general/navigation';
import type { ErrorModalOptions } from './modal-options';

/** What the customer is told without a connection, with a button that starts the app anew. */
export const noConnectionSheet: ErrorModalOptions = {
  title: 'NETWORK.TITLE',
  subTitle: 'NETWORK.DESCRIPTION',
  description: ' ',
  withContact: false,
  reloadButton: true,
  reloadFunction: reloadApp,
};
