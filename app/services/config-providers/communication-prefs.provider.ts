import { Injectable } from '@angular/core';
import type { LegacyChannel } from '../customerdata/communication-data';

export interface LegacyDeliveryOptions {
  canChangeToPost: boolean;
  allowedOptions: LegacyChannel[];
}

const withLink: LegacyDeliveryOptions = { canChangeToPost: true, allowedOptions: ['EMAIL_WITH_LINK', 'PAPER'] };
const attached: LegacyDeliveryOptions = { canChangeToPost: true, allowedOptions: ['EMAIL_WITH_ATTACHMENT', 'PAPER'] };

/** How invoices can reach the customers of the older backend. */
@Injectable({ providedIn: 'root' })
export class CommunicationPrefsProvider {
  /** By customer segment. */
  readonly legacyOptions = new Map([
    ...['P', 'S1', 'S2', 'U'].map((segment) => [segment, withLink] as const),
    ...['S3', 'S4', 'S5', 'S6', 'S7', 'S8', 'S9', 'G'].map((segment) => [segment, attached] as const),
  ]);

  /** A segment that is not known has the options of households. */
  optionsFor(segment: string | undefined): LegacyDeliveryOptions {
    return this.legacyOptions.get(segment ?? '') ?? withLink;
  }
}
