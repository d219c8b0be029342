import express from 'express';
import type { Plugin } from 'vite';

/** The icons where the app has them, for the elements' tests and gallery. */
export const serveIcons: Plugin = {
  name: 'icons',
  configureServer: ({ middlewares }) => void middlewares.use('/cdn', express().use(express.static('dist/cdn'))),
};
