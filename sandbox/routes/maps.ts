import { Router } from 'express';
import { Refusal } from '../refusal';

/** The script of the maps service. Any key will do. */
export function maps(): Router {
  return Router().get('/maps/api/js', (req, res) => {
    if (!req.query['key']) throw new Refusal(403, 'ERR_MISSING_KEY');
    res.sendFile('maps.js', { root: 'sandbox/kits' });
  });
}
