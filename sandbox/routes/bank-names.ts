import { Router } from 'express';
import { bankOf } from '../banks';
import { demandHeader, demandRequestId, Refusal } from '../refusal';

/** Tells the bank of an IBAN to anybody, and wants to know nobody. */
export function bankNames(): Router {
  return Router().get('/2.0', demandRequestId, (req, res) => {
    demandHeader(req, 'Accept', 'application/json');
    if (['Authorization', 'id_token', 'access_token'].some((name) => req.get(name)))
      throw new Refusal(400, 'ERR_TOKEN');
    const { accountNumber = '' } = req.query as Record<string, string>;
    res.json(bankOf(accountNumber));
  });
}
