/*
 * Serves two kinds of foreign pages: a partner's page that shows the customer data from its query,
 * and a bare video player. Neither depends on the world, and the player shows the same film
 * whatever name is asked for.
 */
import { Router } from 'express';
import { escapeHtml, page } from '../page';
import { Refusal } from '../refusal';

/** Pages that are not the supplier's. */
export function outside(): Router {
  const router = Router();

  /** The partner for the greenhouse-gas quota. */
  router.get(['/thg', '/thg-staging'], (req, res) => {
    const { firstname, lastname, campaign, email } = req.query as Record<string, string | undefined>;
    if (!campaign || !email) throw new Refusal(400, 'ERR_REQUEST');
    // Only campaign and email are demanded. A missing first name leaves a leading space that trim
    // removes; if both names are missing, the empty string is filtered out, so no stray comma
    // remains.
    const customer = [[firstname, lastname].join(' ').trim(), email, `Vertrag ${campaign}`].filter(Boolean).join(', ');
    res.send(page('Ihre THG-Prämie', `<p>Bitte halten Sie Ihren Kfz-Schein bereit.</p><p>${escapeHtml(customer)}</p>`));
  });

  /** A video platform's player, as other pages embed it. */
  router.get('/videos/:name', (_req, res) => {
    res.send(`<!doctype html>
      <title>Video</title>
      <link rel="icon" href="data:,">
      <video controls preload="none" src="/sandbox/video/seconds.webm" poster="/sandbox/pictures/neighbours.svg"
        style="position: fixed; inset: 0; width: 100%; height: 100%; object-fit: cover"></video>`);
  });

  return router;
}
