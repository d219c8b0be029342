/*
 * Express middleware that records each request under /sandbox/ in the world, or cuts the
 * connection if the device is offline. The first prepared answer with the same method and a
 * fitting path end then replies; without one, or with one that holds only a delay, the next
 * handler does.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { RequestHandler } from 'express';
import type { World } from './world';

const longest = 1000;

/** Writes down what the app asks for, and gives the answers that were laid ready for it. */
export function journal(world: World): RequestHandler {
  return async (req, res, next) => {
    const { method, originalUrl: path, headers } = req;
    if (path.startsWith('/sandbox/')) {
      if (!world.device.online) return void req.socket.destroy();
      world.requests.push({ method, path, headers, body: req.body as unknown });
      if (world.requests.length > longest) world.requests.shift();
    }

    const answer = world.answers.find((ready) => ready.method === method && path.split('?')[0]!.endsWith(ready.path));
    if (!answer) return next();
    // Counted down before the wait, so a request arriving during the delay can't use up the same
    // turn.
    answer.times = (answer.times ?? 1) - 1;
    if (answer.times < 1) world.answers.splice(world.answers.indexOf(answer), 1);

    const { status, body, delay, drop } = answer;
    if (delay) await wait(delay);
    if (drop) req.socket.destroy();
    else if (status === undefined && body === undefined) next();
    else if (typeof body === 'string') res.status(status ?? 200).send(body);
    else if (body === undefined) res.status(status!).end();
    else res.status(status ?? 200).json(body);
  };
}
