import { execSync, spawn } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';
import { writeLicenses } from './licenses';

// The app with the sandbox behind it; edits of app, elements and sandbox show at once.

/** The sizes of some hundred files, and the address before all is ready. */
const noise = /^$|\| +[\d.]+ (bytes|kB|MB)|chunk files|chunks files|Local:|press h|^NOTE: Raw file sizes/;

/** Said once all is ready, and again after each rebuild: it is the last line, whenever one looks. */
let invitation = '';

/** Runs until one of them ends; then all end. Settles with the first line that says it is ready. */
function run(command: string, ready: RegExp): Promise<string> {
  const [name, ...args] = command.split(' ');
  const child = spawn(name!, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  child.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => child.kill());
  return new Promise((settle) =>
    createInterface(child.stdout).on('line', (line) => {
      const text = stripVTControlCharacters(line);
      if (!noise.test(text)) console.log(line);
      if (invitation && text.includes('sent to client')) console.log(invitation);
      if (ready.test(text)) settle(text);
    }),
  );
}
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

const builtBefore = existsSync('dist/elements/types/components.d.ts');
rmSync('design-system/components.d.ts', { force: true }); // the compiler trips over one that lacks a new element
const elements = run('stencil build --dev --watch --config design-system/stencil.config.ts', /build finished/);
const sandbox = run('tsx watch --clear-screen=false sandbox/main.ts', /is running/);
execSync('tsx tools/icons.ts');
writeLicenses();
if (!builtBefore) await elements; // the app's templates need their types
const [app] = await Promise.all([run('ng serve', /Local:/), elements, sandbox]);
invitation = `\nThe app is ready. Open ${/http\S+/.exec(app)![0]}`;
console.log(invitation);
