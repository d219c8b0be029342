import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { utimesSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';
import { elementsAreBuilt, nextEditOfAnElement, removeElementTypes } from './element-sources';
import { writeLicenses } from './licenses';
import { stop } from './stop';

// The app with the sandbox behind it; edits of app, elements and sandbox show without a restart.
// All is made side by side, and types are checked only once the app is there.

/** The sizes of some hundred files, and the address before all is ready. */
const noise = /^$|\| +[\d.]+ (bytes|kB|MB)|chunk files|chunks files|Local:|press h|^NOTE: Raw file sizes/;

/** Said once all is ready, and again after each rebuild. */
let invitation = '';

/** Starts a command. If it fails, all end, unless it may. */
function run(command: string, { mayFail = false } = {}) {
  const [name, ...args] = command.split(' ');
  const child = spawn(name!, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  child.on('exit', (code) => code === 0 || mayFail || process.exit(code ?? 1));
  process.on('exit', () => child.kill());
  const lines = createInterface(child.stdout).on('line', (line) => {
    if (!noise.test(stripVTControlCharacters(line))) console.log(line);
    if (invitation && line.includes('sent to client')) console.log(invitation);
  });
  return {
    ended: once(child, 'exit'),
    /** Settles with the next line that matches. */
    says: (words: RegExp) =>
      new Promise<string>((settle) =>
        lines.on('line', (line) => words.test(line) && settle(stripVTControlCharacters(line))),
      ),
  };
}
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

/** Asked before anything is written: the port may be that of another start in this folder. */
async function needPort(port: number, host: string): Promise<void> {
  const server = createServer().listen(port, host);
  await once(server, 'listening').catch(() => stop(`Port ${port} is in use. Is the app running already?`));
  await once(server.close(), 'close');
}

async function buildElements(): Promise<void> {
  writeFileSync('design-system/components.d.ts', ''); // where it finds none, the compiler reads everything twice
  const [code] = await run('stencil build --dev --config design-system/stencil.quick.config.ts', { mayFail: true })
    .ended;
  if (code === 0) return;
  console.log('The elements could not be built. The start goes on when one is edited.');
  await nextEditOfAnElement();
  await buildElements();
}

await needPort(4200, 'localhost');
await needPort(4300, '127.0.0.1');
const elementEdited = nextEditOfAnElement();
const newElements = elementsAreBuilt() ? undefined : buildElements();
const sandbox = run('tsx watch --clear-screen=false sandbox/main.ts').says(/is running/);
const icons = run('tsx tools/icons.ts').ended;
process.env['NG_BUILD_TYPE_CHECK'] = '0';
const app = run('ng serve');
writeLicenses();

const [address] = await Promise.all([app.says(/Local:/), sandbox, icons, newElements]);
if (newElements) {
  // the server knows only the files that were there at its last build
  utimesSync('app/index.html', new Date(), new Date());
  await app.says(/generation (complete|failed)/);
}
invitation = `\nThe app is ready. Open ${/http\S+/.exec(address)![0]}`;
console.log(invitation);

run('ngc --noEmit --watch --project app/tsconfig.json');
await elementEdited;
removeElementTypes();
run('stencil build --dev --watch --config design-system/stencil.config.ts');
