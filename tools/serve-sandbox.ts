import type { Plugin } from 'vite';
import { sandbox } from '../sandbox/server';

/** The outside world where the app has it, for elements that send something: in their tests and in the gallery. */
export const serveSandbox: Plugin = {
  name: 'sandbox',
  configureServer: ({ middlewares }) => {
    const server = sandbox();
    const isSource = /^\/sandbox\/[^?]*\.ts(\?|$)/; // a test steers it through its own code
    middlewares.use((req, res, next) => {
      const url = req.url ?? '';
      if (url.startsWith('/sandbox/') && !isSource.test(url)) server(req, res);
      else next();
    });
  },
};
