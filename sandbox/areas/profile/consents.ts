import type { Request } from 'express';
import { normalEmail, normalNumber } from '../../contact-points';
import { Refusal } from '../../refusal';

export interface Consent {
  contactPointType: 'EMAIL' | 'LANDLINE' | 'MOBILEPHONE' | 'SMS' | 'MAIL';
  value: string;
  status: 'GIVEN' | 'PENDING' | 'NOT_GIVEN' | 'WITHDRAW';
}

type Change = Consent & { inputChannel?: string; dataUsePurposeId?: string };

/** Letters are a channel too, but none that the app asks about. */
export const noConsents = (): Consent[] =>
  (['EMAIL', 'LANDLINE', 'MOBILEPHONE', 'SMS', 'MAIL'] as const).map((contactPointType) => ({
    contactPointType,
    value: '',
    status: 'NOT_GIVEN',
  }));

/** Takes the changed rows only. Nobody gives a consent outright: it is pending until it is confirmed. */
export function changeConsents(req: Request, stored: Consent[] = []): Consent[] {
  const changes = req.body as Change[];
  if (!Array.isArray(changes) || !changes.every(isUsable)) throw new Refusal(400, 'ERR_CONSENT');
  return stored.map((consent) => {
    const { value, status } = changes.find((row) => row.contactPointType === consent.contactPointType) ?? consent;
    return { ...consent, value, status };
  });
}

function isUsable({ contactPointType, value, status, inputChannel, dataUsePurposeId }: Change): boolean {
  if (!inputChannel || !dataUsePurposeId) return false;
  if (status === 'WITHDRAW' || status === 'NOT_GIVEN') return value === '';
  return status === 'PENDING' && Boolean(contactPointType === 'EMAIL' ? normalEmail(value) : normalNumber(value));
}
