import { Router } from 'express';
import type { Device, World } from '../world';

/** What plugins tell the app on a real phone: the phone's own state, remote configuration, analytics. */
export function phone(world: World): Router {
  const router = Router();

  router.get('/device', (_req, res) => void res.json(world.device));

  router.get('/device/events', (_req, res) => {
    res.type('text/event-stream').flushHeaders();
    const send = (device: Device) => void res.write(`data: ${JSON.stringify(device)}\n\n`);
    send(world.device);
    world.events.on('device', send);
    res.on('close', () => world.events.off('device', send));
  });

  router.get('/remote-config', (_req, res) => {
    const texts = Object.entries(world.remoteConfig).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
    res.json(Object.fromEntries(texts));
  });

  /** The requests that a test can read are all that becomes of it. */
  router.post('/analytics', (_req, res) => void res.status(204).end());

  return router;
}
