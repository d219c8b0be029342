import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { build, type Rollup } from 'vite';

const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148';

/** Tries until it succeeds. Else the fault tells what was wanted, and what was in the way. */
export async function until<T>(what: string, attempt: () => Promise<T>, ms = 30_000): Promise<T> {
  for (const end = Date.now() + ms; ; await wait(50))
    try {
      return await attempt();
    } catch (error) {
      if (Date.now() > end) throw new Error(`${what}: ${(error as Error).message}`, { cause: error });
    }
}

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  await once(server.close(), 'close');
  return port;
}

/** What finds elements in a page, as a script. */
async function buildFinder(): Promise<string> {
  const lib = { entry: join(import.meta.dirname, 'in-page.ts'), name: 'finder', formats: ['iife' as const] };
  const [built] = (await build({ configFile: false, logLevel: 'error', build: { lib, write: false } })) as [
    Rollup.RollupOutput,
  ];
  return built.output[0].code;
}
let finder: Promise<string> | undefined;

/** WebKit as Debian packs it, on a screen that nobody sees, steered by the WebDriver protocol. */
export class Browser {
  private readonly home = mkdtempSync(join(tmpdir(), 'webkit-'));
  private readonly processes: ChildProcess[] = [];
  private address = '';

  async open(): Promise<void> {
    process.once('exit', this.close); // also when the tests are broken off

    // else the toolbar keeps the window wider than a phone
    mkdirSync(join(this.home, 'gtk-3.0'));
    writeFileSync(join(this.home, 'gtk-3.0/gtk.css'), '* { min-width: 0; padding: 0; margin: 0; border-width: 0 }');

    const screen = this.run('Xvfb', ['-displayfd', '1', '-noreset', '-screen', '0', '1600x1600x24']);
    const [display] = (await once(screen.stdout!, 'data', { signal: AbortSignal.timeout(20_000) })) as [Buffer];
    const port = await freePort();
    this.run('WebKitWebDriver', [`--port=${port}`], { DISPLAY: `:${String(display).trim()}` });
    this.address = `http://127.0.0.1:${port}`;
    await until('WebKit starts', () => this.ask('/status'));

    const options = { args: ['--automation', `--user-agent=${iPhone}`] };
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } };
    const { sessionId } = await this.ask<{ sessionId: string }>('/session', { capabilities });
    this.address += `/session/${sessionId}`;
  }

  private run(command: string, args: string[], env = {}): ChildProcess {
    const child = spawn(command, args, {
      detached: true, // a group of its own, which ends as a whole
      stdio: ['ignore', 'pipe', 'ignore'],
      env: { ...process.env, ...env, XDG_CONFIG_HOME: this.home, TMPDIR: this.home, TZ: 'Europe/Berlin' },
    });
    this.processes.push(child);
    return child;
  }

  readonly close = (): void => {
    process.off('exit', this.close);
    for (const { pid } of this.processes.splice(0))
      try {
        process.kill(-pid!);
      } catch {
        // it has ended by itself
      }
    rmSync(this.home, { recursive: true, force: true, maxRetries: 10 });
  };

  /** A command of the protocol: a POST if it has a body. */
  private async ask<T>(path: string, body?: object): Promise<T> {
    const response = await fetch(this.address + path, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(60_000),
    });
    const { value } = (await response.json()) as { value: T & { error: string; message: string } };
    if (!response.ok) throw new Error(value.message || value.error);
    return value;
  }

  async resize({ width, height }: { width: number; height: number }): Promise<void> {
    const toolbar = await this.evaluate(() => outerHeight - innerHeight);
    await this.ask('/window/rect', { width, height: height + toolbar });
  }

  async load(url: string): Promise<void> {
    await this.ask('/url', { url });
  }

  /** Runs a function in the page, where it has `finder` but nothing else from outside itself; or a plain script. */
  async evaluate<T, A = undefined>(script: string | ((arg: A) => T | Promise<T>), arg?: A): Promise<T> {
    const run = <V>(text: string, ...args: unknown[]) => this.ask<V>('/execute/sync', { script: text, args });
    if (typeof script === 'string') return run(script);
    if (!(await run('return "finder" in window'))) {
      finder ??= buildFinder();
      await run(`${await finder}; window.finder = finder`);
    }
    return run(`return (${String(script)})(...arguments)`, arg);
  }

  async tap({ x, y }: { x: number; y: number }): Promise<void> {
    const at = { type: 'pointerMove', x: Math.round(x), y: Math.round(y) };
    const actions = [at, { type: 'pointerDown', button: 0 }, { type: 'pointerUp', button: 0 }];
    await this.ask('/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] });
  }

  async type(characters: Iterable<string>): Promise<void> {
    const actions = Array.from(characters, (value) => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ]);
    await this.ask('/actions', { actions: [{ type: 'key', id: 'keyboard', actions: actions.flat() }] });
  }

  /** As a PNG. */
  async picture(): Promise<Buffer> {
    return Buffer.from(await this.ask<string>('/screenshot'), 'base64');
  }
}
