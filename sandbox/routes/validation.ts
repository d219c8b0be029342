/*
 * Checks e-mail addresses and phone numbers by trying to bring them into a normal form. A
 * malformed request is refused, whereas a value that merely fails gets an ordinary answer with the
 * verdict in its body.
 */
import { Router } from 'express';
import { normalEmail, normalNumber } from '../contact-points';
import { keys } from '../keys';
import { demandRequestId, demandStaticToken, Refusal } from '../refusal';

/**
 * The status is a string inside the body. Success returns the normal form, failure the value as it
 * came.
 */
const verdict = (value: string, normal: string | undefined, code: string) =>
  normal ? { status: '200', value: normal } : { status: '400', code, value };

/** The checks of e-mail addresses and phone numbers. A value that fails is still a good request. */
export function validation(): Router {
  const router = Router();
  router.use(demandRequestId);

  router.get('/email/check', (req, res) => {
    const { value } = req.query as Partial<Record<string, string>>;
    if (value === undefined || req.get('Authorization')) throw new Refusal(400, 'ERR_REQUEST');
    res.json(verdict(value, normalEmail(value), 'INVALID_EMAIL'));
  });

  router.get('/phone/number', (req, res) => {
    demandStaticToken(req, keys.sAddressApiStaticToken);
    const { value, format, type, oldmode } = req.query as Partial<Record<string, string>>;
    const kind = type === 'PHONE' || type === 'MOBILE' ? type : undefined;
    // Exactly one of a known type and oldmode=true must be given: type=MOBILE alone passes, while
    // both together or neither are refused.
    if (value === undefined || format !== 'true' || Boolean(kind) === (oldmode === 'true'))
      throw new Refusal(400, 'ERR_REQUEST');
    res.json(verdict(value, normalNumber(value, kind), 'INVALID_NUMBER'));
  });

  return router;
}
