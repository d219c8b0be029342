import { Router } from 'express';
import type { World } from '../world';

/** The cloud service behind the app's remote configuration and analytics. */
export function cloud(world: World): Router {
  const router = Router();

  router.get('/remote-config', (_req, res) => {
    const texts = Object.entries(world.remoteConfig).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
    res.json(Object.fromEntries(texts));
  });

  /** Events and screens only show up among the recorded requests. */
  router.post('/analytics', (_req, res) => void res.status(204).end());

  return router;
}
