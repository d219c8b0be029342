import type { LegacyAccount, NxAccount } from '../../customers/customer';
import { pdf } from '../../pdf';
import { Refusal } from '../../refusal';
import type { Asked } from '../area';

export type AskedOfEither = Asked<NxAccount | LegacyAccount>;

export function demand<Found>(found: Found | undefined): Found {
  if (found === undefined) throw new Refusal(404, 'ERR_NOT_FOUND');
  return found;
}

/** Answers with a PDF that names the account it was written for. */
export function sendFile({ res, account }: AskedOfEither, headline: string, lines: string[]): void {
  const { street, houseNumber, postalCode, city } = account.supply.address;
  const head = [`Vertragskonto ${account.id}`, `Lieferstelle ${street} ${houseNumber}, ${postalCode} ${city}`, ''];
  res.type('pdf').send(pdf(headline, [...head, ...lines]));
}
