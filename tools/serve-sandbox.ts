import type { Plugin } from 'vite';
import { sandbox } from '../sandbox/server';

/** The outside world where the app has it, for elements that send something: in their tests and in the gallery. */
export const serveSandbox: Plugin = {
  name: 'sandbox',
  configureServer: ({ middlewares }) => {
    const server = sandbox();
    middlewares.use((req, res, next) => (req.url?.startsWith('/sandbox/') ? server(req, res) : next()));
  },
};
