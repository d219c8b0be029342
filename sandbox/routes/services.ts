/*
 * Offers a PDF download and look-ups of postcodes and streets, all without a customer. The
 * look-ups compare the beginning of each entry with the typed text through startsWith, and demand
 * a static token and a client id.
 */
import { Router } from 'express';
import { keys } from '../keys';
import { pdf } from '../pdf';
import { places, streetsIn } from '../places';
import { demandStaticToken, demandRequestId, Refusal } from '../refusal';

/** The supplier's checks and look-ups that need no customer. */
export function services(): Router {
  const router = Router();

  /** Opened in the browser, so without a request id. */
  router.get('/pdf/1.0/api/download', (req, res) => {
    const { filename = '' } = req.query as Record<string, string>;
    res.type('pdf').send(pdf(filename));
  });

  // Applies only to routes added after it, so the download above must stay where it is.
  router.use(demandRequestId);

  router.get('/zipcodes/1.3/api', (req, res) => {
    demandStaticToken(req, keys.sAddressApiStaticToken);
    const { clientId, query } = req.query as Record<string, string>;
    if (!clientId || !query) throw new Refusal(400, 'ERR_REQUEST');
    // A place is found by postcode, by city, or by both together, as in "12345 Mus". One matching
    // city is enough, and the answer then lists all cities of that postcode.
    const found = Object.entries(places).filter(([zipCode, cities]) =>
      cities.some((city) => [zipCode, city, `${zipCode} ${city}`].some((text) => startsWith(text, query))),
    );
    res.json({ zipCodes: found.map(([zipCode, cities]) => ({ zipCode, cities: cities.map((city) => ({ city })) })) });
  });

  router.get('/streets/1.3/api', (req, res) => {
    demandStaticToken(req, keys.sAddressApiStaticToken);
    const { clientId, streetName, zipCode } = req.query as Record<string, string>;
    // An empty postcode passes this check and is left to streetsIn; only an absent one is refused.
    if (!clientId || !streetName || zipCode === undefined) throw new Refusal(400, 'ERR_REQUEST');
    res.json(streetsIn(zipCode).filter((street) => startsWith(street, streetName)));
  });

  return router;
}

const startsWith = (text: string, start: string) => text.toLowerCase().startsWith(start.trim().toLowerCase());
