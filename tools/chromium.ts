import { execFileSync, execSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium-headless-shell', 'chromium', 'google-chrome'];

function onPath(): string | undefined {
  const files = names.flatMap((name) => (process.env['PATH'] ?? '').split(delimiter).map((dir) => join(dir, name)));
  return files.find((file) => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

function install(): string | undefined {
  const debian = process.getuid?.() === 0 && process.platform === 'linux';
  if (debian)
    execSync('apt-get update -qq && apt-get install -y -qq chromium-headless-shell', {
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  else execFileSync('npx', ['playwright', 'install', 'chromium-headless-shell'], { stdio: 'inherit' });
  return onPath(); // undefined: Playwright finds its own
}

/** The browser that the tests drive: $CHROMIUM, else one on the PATH, else one installed now. */
export const chromium = process.env['CHROMIUM'] ?? onPath() ?? install();
