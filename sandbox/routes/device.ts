import { Router } from 'express';
import type { Device, World } from '../world';

/** The phone's own state, as its plugins tell it: at once, and at each change. */
export function device(world: World): Router {
  const router = Router();

  router.get('/', (_req, res) => void res.json(world.device));

  router.get('/events', (_req, res) => {
    res.type('text/event-stream').flushHeaders();
    const send = (state: Device) => void res.write(`data: ${JSON.stringify(state)}\n\n`);
    send(world.device);
    world.events.on('device', send);
    res.on('close', () => world.events.off('device', send));
  });

  return router;
}
