/*
 * Builds one Express server that plays all the services around the app, and starts it on request.
 * The routers that need shared state get the same world, so a change made through the control
 * routes shows in the answers of the others. A request runs through the body parsers, then the
 * control and device routes, then the journal, and then the first router that answers it. What
 * nobody answers becomes a refusal, which the error handler at the end turns into a response. The
 * order of the `use` calls is therefore part of the behaviour.
 */
import type { AddressInfo } from 'node:net';
import express, { type Express } from 'express';
import { journal } from './journal';
import { multipart } from './multipart';
import { Refusal, refusals } from './refusal';
import { bankNames } from './routes/bank-names';
import { benefits } from './routes/benefits';
import { bundleCheck } from './routes/bundle-check';
import { campaigns } from './routes/campaigns';
import { chat } from './routes/chat';
import { ciamSite } from './routes/ciam-site';
import { cloud } from './routes/cloud';
import { consentTexts } from './routes/consent-texts';
import { control } from './routes/control';
import { device } from './routes/device';
import { forms } from './routes/forms';
import { gateway } from './routes/gateway';
import { identity } from './routes/identity';
import { legacy } from './routes/legacy';
import { outside } from './routes/outside';
import { maps } from './routes/maps';
import { registration } from './routes/registration';
import { services } from './routes/services';
import { site } from './routes/site';
import { validation } from './routes/validation';
import { video } from './routes/video';
import { createWorld } from './world';

/** The outside world, and the built app if its folder is given. */
export function sandbox(built?: string): Express {
  const world = createWorld();
  const server = express().disable('x-powered-by').disable('etag');

  // The parsers come first because everything after them reads the body. Without `strict: false` a
  // bare value such as 3 would fail here and not in its route.
  server.use(express.json({ strict: false }), express.urlencoded(), multipart);
  // Ahead of the journal, so that steering the sandbox is neither recorded nor mixed up with the
  // app's requests.
  server.use('/sandbox/control', control(world));
  server.use('/sandbox/device', device(world));
  server.use(journal(world));
  server.use('/sandbox/ciam', identity(world, 'ciam'), ciamSite(world));
  server.use('/sandbox/sf', identity(world, 'sf'));
  server.use('/sandbox', campaigns(world));
  // Narrower paths such as this one stand before the router of their parent path, which would
  // otherwise see the request first.
  server.use('/sandbox/services/salesplus', bundleCheck(world));
  server.use('/sandbox/legacy/sales/registration', registration(world));
  server.use('/sandbox/gateway', gateway(world));
  server.use('/sandbox/legacy', legacy(world));
  server.use('/sandbox/services/bankname', bankNames());
  server.use('/sandbox/services', services());
  server.use('/sandbox/services/validation/1.0', validation());
  server.use('/sandbox/chat', chat());
  server.use('/sandbox/site/api/assets/nuvra/nuvra-de-zwei/optin', consentTexts());
  server.use('/sandbox/benefits', benefits());
  server.use('/sandbox/site/outside', outside());
  server.use('/sandbox/site', site(world));
  server.use('/sandbox/pictures', express.static('sandbox/pictures'));
  server.use('/sandbox/forms', forms());
  server.use('/sandbox', video());
  server.use('/sandbox/maps', maps());
  server.use('/sandbox', cloud(world));
  if (built) server.use(builtApp(built));
  server.use(() => {
    throw new Refusal(404, 'ERR_NOT_FOUND');
  });
  // Express hands errors only to handlers registered later, so this has to stay last.
  server.use(refusals);
  return server;
}

function builtApp(root: string) {
  const router = express.Router();
  // Files with a hash in their name never change.
  const setHeaders = (res: { setHeader(name: string, value: string): void }, path: string) =>
    res.setHeader('Cache-Control', /-[A-Z0-9]{8}\.\w+$/.test(path) ? 'max-age=31536000, immutable' : 'no-cache');
  // Files that exist are answered here. A missing one is passed on: "/contracts/12" then gets
  // index.html, "/main.js" ends as a 404.
  router.use(express.static(root, { setHeaders }));
  // The app's own addresses have no ending; everything else that is missing is a 404.
  router.get(/^\/(?!sandbox|cdn|assets|nuvra-ui)[^.]*$/, (_req, res) => res.sendFile('index.html', { root }));
  return router;
}

/** A sandbox of one's own, on a free port. */
export const startSandbox = ({ app }: { app?: string } = {}) => listen(sandbox(app));

export function listen(handler: Express): Promise<{ url: string; close: () => Promise<void> }> {
  return new Promise((resolve, reject) => {
    // Port 0 lets the system pick a free one, so several sandboxes can run side by side. The
    // number can be read only once the server listens.
    const server = handler.listen(0, '127.0.0.1', (error) => {
      if (error) return reject(error);
      const close = () =>
        new Promise<void>((done) => {
          server.close(() => done());
          // `close` waits for open connections, and an event stream would keep it waiting for
          // good.
          server.closeAllConnections();
        });
      resolve({ url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close });
    });
  });
}
