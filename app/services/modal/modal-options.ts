import type { Observable } from 'rxjs';

interface About {
  /** The account that the sheet tells of, if another one is shown. */
  about?: string;
}

/** Texts are text keys or plain texts. An absent one shows the sheet's own; a single blank shows nothing. */
export interface ErrorModalOptions extends About {
  title?: string;
  subTitle?: string;
  description?: string;
  /** Shows how to reach the customer service, if remote configuration allows it. */
  withContact?: boolean;
  /** In place of the customer service's number. */
  phone?: string;
  contactLabel?: string;
  /** Together with `reloadFunction` the main button runs that instead of closing the sheet. */
  reloadButton?: boolean;
  reloadFunction?: (close: () => Promise<unknown>) => void;
  okButtonText?: string;
  showCloseLink?: boolean;
  showMeterReadButton?: boolean;
  /** Closes the sheet: its reason has gone. */
  until?: Observable<unknown>;
}

export interface SuccessModalOptions extends About {
  title?: string;
  text?: string;
  button?: string;
  textIcon?: string;
  titleIcon?: string;
  cssClass?: string;
}

export interface InformationModalConfig {
  uid?: string;
  showModal?: boolean;
  title?: string;
  description?: string;
  okButton?: string;
  /** Replaces the single button; `link` is an address or a key of the URL table. */
  detailButton?: { visible?: boolean; text?: string; link?: string };
}

/** A field that the caller leaves out is absent on the sheet too, whatever the sheet's own default. */
export const withAllFields = (
  options: ErrorModalOptions,
): Record<Exclude<keyof ErrorModalOptions, 'about' | 'until'>, unknown> => ({
  title: options.title,
  subTitle: options.subTitle,
  description: options.description,
  withContact: options.withContact,
  phone: options.phone,
  contactLabel: options.contactLabel,
  reloadButton: options.reloadButton,
  reloadFunction: options.reloadFunction,
  okButtonText: options.okButtonText,
  showCloseLink: options.showCloseLink,
  showMeterReadButton: options.showMeterReadButton,
});
