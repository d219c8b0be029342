import { execSync, spawn } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { writeLicenses } from './licenses';

// The app with the sandbox behind it; edits of app, elements and sandbox show at once.

/** Runs until one of them ends; then all end. */
function run(command: string): void {
  const [name, ...args] = command.split(' ');
  const child = spawn(name!, args, { stdio: 'inherit' }).on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => child.kill());
}
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

const elementTypes = 'dist/elements/types/components.d.ts'; // the app's templates need them
rmSync('design-system/components.d.ts', { force: true }); // the compiler trips over one that lacks a new element
run('stencil build --dev --watch --config design-system/stencil.config.ts');
run('tsx watch sandbox/main.ts');
execSync('tsx tools/icons.ts');
writeLicenses();
while (!existsSync(elementTypes)) await wait(100);
run('ng serve');
