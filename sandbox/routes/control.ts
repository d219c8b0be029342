/*
 * Lets a caller read and change the shared world while the program runs: reset it, list the
 * recorded requests, queue answers, and alter configuration, customers, tokens and the device. The
 * other routers read the same object, so a change takes effect with their next request. Changes to
 * the device are also announced as an event, because open streams would not notice them otherwise.
 */
import { Router } from 'express';
import { merge } from '../merge';
import { Refusal } from '../refusal';
import { issueTokens } from '../tokens';
import { type Answer, resetWorld, type World } from '../world';

/** What tests, and you on your desk, change about the outside world. */
export function control(world: World): Router {
  const router = Router();

  router.post('/reset', (_req, res) => {
    resetWorld(world);
    res.end();
  });

  router.get('/requests', (_req, res) => void res.json(world.requests));

  router.post('/answers', (req, res) => {
    const answer = req.body as Answer;
    if (!answer.method || !answer.path) throw new Refusal(400, 'ERR_ANSWER');
    world.answers.push({ ...answer });
    res.end();
  });

  router
    .route('/remote-config/:key')
    .put((req, res) => {
      // The value keeps its JSON type here; the remote-config routes turn anything but a string
      // into JSON text when they read it.
      world.remoteConfig[req.params.key] = req.body as unknown;
      res.end();
    })
    .delete((req, res) => {
      delete world.remoteConfig[req.params.key];
      res.end();
    });

  router.put('/customers/:id', (req, res) => {
    const { id } = req.params;
    if (!world.customers[id]) throw new Refusal(404, 'ERR_NOT_FOUND');
    world.customers[id] = merge(world.customers[id], req.body);
    res.end();
  });

  // a sign-in without the providers' pages
  router.post('/customers/:id/tokens', (req, res) => {
    const { id } = req.params;
    const customer = world.customers[id];
    if (!customer) throw new Refusal(404, 'ERR_NOT_FOUND');
    // A customer without nx gets no sf entry, since undefined is left out of the JSON.
    res.json({ ciam: issueTokens(world, 'ciam', id), sf: customer.nx && issueTokens(world, 'sf', id) });
  });

  router.delete('/customers/:id/tokens', (req, res) => {
    // The set holds customer ids as well as single refresh tokens. With the id in it, each refresh
    // for this customer fails until a new sign-in through authorize takes it out.
    world.revoked.add(req.params.id);
    res.end();
  });

  router.put('/tokens', (req, res) => {
    world.tokens = merge(world.tokens, req.body);
    res.end();
  });

  router.put('/device', (req, res) => {
    world.device = merge(world.device, req.body);
    world.events.emit('device', world.device);
    res.end();
  });

  return router;
}
