import { spawnSync } from 'node:child_process';
import { removeElementTypes } from './element-sources';
import { realBuildOptions } from './environment-file';
import { writeLicenses } from './licenses';
import { writePreloads } from './preloads';
import { stop } from './stop';

// The whole app in dist/app. APP_ENVIRONMENT names the JSON file of a real environment; without it the sandbox is behind the app.

function run(command: string, ...args: string[]): void {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
}

function optionsFor(file: string): string[] {
  try {
    return realBuildOptions(file);
  } catch (error) {
    return stop((error as Error).message);
  }
}

const file = process.env['APP_ENVIRONMENT'];
const options = file ? optionsFor(file) : [];

run('npm', 'run', 'icons');
writeLicenses();
removeElementTypes();
run('npm', 'run', 'elements');
// the start takes one file in place of thirty
process.env['NG_BUILD_OPTIMIZE_CHUNKS'] = '1';
run('npx', 'ng', 'build', ...options);
writePreloads();
