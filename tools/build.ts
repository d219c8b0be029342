import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { writeLicenses } from './licenses';
import { writePreloads } from './preloads';

// The whole app in dist/app. APP_ENVIRONMENT names the JSON file of a real environment; without it the sandbox is behind the app.

function run(command: string, ...args: string[]): void {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
}

const file = process.env['APP_ENVIRONMENT'];
const environment = file ? JSON.stringify(JSON.parse(readFileSync(file, 'utf8'))) : 'null';

run('npm', 'run', 'icons');
writeLicenses();
rmSync('design-system/components.d.ts', { force: true }); // the compiler trips over one that lacks a new element
run('npm', 'run', 'elements');
// the start takes one file in place of thirty
process.env['NG_BUILD_OPTIMIZE_CHUNKS'] = '1';
run('npx', 'ng', 'build', '--define', `ENVIRONMENT=${environment}`);
writePreloads();
