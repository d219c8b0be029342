import { Router } from 'express';
import { findAccount } from '../accounts';
import { demandRequestId } from '../refusal';
import { bearerOf } from '../tokens';
import type { World } from '../world';

/** Says whether a contract may join the bundle programme: a household's that is in delivery. */
export function bundleCheck(world: World): Router {
  const router = Router();
  router.use(demandRequestId);

  router.get('/1.0/contract/:id/availability', (req, res) => {
    const { nx = [], legacy = [] } = bearerOf(world, req);
    // on the older backend an account may have several contracts
    const holder = legacy.find(({ resources }) => resources.contracts_v2?.some(({ id }) => id === req.params.id));
    const { customerType, deliveryStatus } = holder ?? findAccount([...nx, ...legacy], req.params.id);
    res.json({ available: customerType === 'PRIVATE' && deliveryStatus === 'IN_DELIVERY' });
  });

  return router;
}
