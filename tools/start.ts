import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';

/** Runs until one of them ends; then all end. */
function run(command: string): void {
  const [name, ...args] = command.split(' ');
  const child = spawn(name!, args, { stdio: 'inherit' }).on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => child.kill());
}
process.on('SIGTERM', () => process.exit());

run('stencil build --dev --watch --config design-system/stencil.config.ts');
run('tsx watch sandbox/main.ts');
while (!existsSync('dist/elements/types/components.d.ts')) await wait(100); // the app's templates need the elements' types
run('ng serve');
