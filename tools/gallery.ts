import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { createServer } from 'vite';
import { removeElementTypes } from './element-sources';
import { serveIcons } from './serve-icons';
import { serveSandbox } from './serve-sandbox';

// Every element of the design system with its variants and colours, for development.

removeElementTypes();
const stencil = spawn('stencil', ['build', '--dev', '--watch', '--config', 'design-system/stencil.config.ts'], {
  stdio: 'inherit',
});
process.on('exit', () => stencil.kill()).on('SIGTERM', () => process.exit());
while (!existsSync('dist/elements/nuvra-ui/nuvra-ui.esm.js')) await wait(100);

const server = await createServer({
  configFile: false,
  plugins: [serveIcons, serveSandbox],
  build: { emptyOutDir: false }, // else nobody watches dist, where the elements are
});
await server.listen();
console.log(`gallery: ${server.resolvedUrls!.local[0]}design-system/gallery/`);
