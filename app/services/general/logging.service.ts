/*
 * Turns log calls into entries and writes each to the console if the built-in record switches its
 * level on. The device data arrives asynchronously, so entries made before then have `device`
 * undefined.
 */
import { inject, Injectable } from '@angular/core';
import { builtIn } from '../../environments';
import { Device } from '../../platform/device';

type Level = 'info' | 'warn' | 'error' | 'debug' | 'log';

interface LogEntry {
  date: string;
  message: string;
  environment: string;
  logLevel: Level;
  device: unknown;
}

const { env, oLogging } = builtIn.record;

/** The app's one log writer. By custom the first argument is the caller's source, the second a text. */
@Injectable({ providedIn: 'root' })
export class LoggingService {
  private device: unknown;

  constructor() {
    // A failed look-up is swallowed: logging goes on without device data.
    inject(Device)
      .info()
      .then(
        (info) => (this.device = info),
        () => {},
      );
  }

  info(...data: unknown[]): void {
    if (oLogging.info) console.info(this.formatData(data, 'info'));
  }

  warn(...data: unknown[]): void {
    if (oLogging.warn) console.warn(this.formatData(data, 'warn'));
  }

  error(...data: unknown[]): void {
    if (!oLogging.error) return;
    // Built once, so that both outputs carry the same time.
    const entry = this.formatData(data, 'error');
    console.error(entry);
    console.trace(entry);
  }

  debug(...data: unknown[]): void {
    if (oLogging.debug) console.debug(this.formatData(data, 'debug'));
  }

  /** For later callers. */
  log(...data: unknown[]): void {
    if (oLogging.log) console.log(this.formatData(data, 'log'));
  }

  /**
   * Plain values are joined: ('A', 'b') gives `A,b`. One object, or null, sends all of them
   * through `written`, which quotes texts: ('A', {x: 1}) gives `"A",{"x":1},`.
   */
  formatData(data: unknown[], logLevel: Level): LogEntry {
    return {
      date: new Date().toISOString(),
      message: data.some((value) => typeof value === 'object')
        ? data.map((value) => `${written(value)},`).join('')
        : data.join(),
      environment: env,
      logLevel,
      device: this.device,
    };
  }
}

function written(value: unknown): string {
  const { message, name } = (value ?? {}) as Partial<Error>;
  // JSON.stringify would turn an Error into `{}`, as its message is not enumerable.
  if (typeof message === 'string') return `${name ?? 'Error'}: ${message}`;
  try {
    // For undefined or a function JSON.stringify returns undefined, hence the empty text.
    return JSON.stringify(value) ?? '';
  } catch {
    return String(value); // a record that holds itself
  }
}
