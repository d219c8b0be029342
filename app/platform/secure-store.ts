import { inject, Injectable } from '@angular/core';
import { CapacitorCookies } from '@capacitor/core';
import { native } from './native';
import { Preferences } from './preferences';

/** Texts under keys, kept where only this app can read them. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeSecureStore() : new BrowserSecureStore()) })
export abstract class SecureStore {
  /** Opens the store of that name, or fails. */
  abstract open(name: string): Promise<void>;
  abstract set(key: string, value: string): Promise<void>;
  /** Null for a key that is not there. */
  abstract get(key: string): Promise<string | null>;
  abstract remove(key: string): Promise<void>;
  abstract keys(): Promise<string[]>;
  abstract clear(): Promise<void>;
}

class NativeSecureStore extends SecureStore {
  private readonly plugin = import('./start-plugins');
  private readonly preferences = inject(Preferences);

  async open(name: string): Promise<void> {
    const used = await this.preferences.keys(); // first of all, before the start notes anything
    const { SecureStorage } = await this.plugin;
    await SecureStorage.setKeyPrefix(`${name}_`);
    if (used.length > 0) return;
    // an iPhone keeps the store when the app is deleted: what is there belongs to whoever had it before
    await SecureStorage.clear();
    await CapacitorCookies.clearAllCookies();
    await this.preferences.set('installed', 'true');
  }

  async set(key: string, value: string): Promise<void> {
    await (await this.plugin).SecureStorage.setItem(key, value);
  }

  async get(key: string): Promise<string | null> {
    return (await this.plugin).SecureStorage.getItem(key);
  }

  async remove(key: string): Promise<void> {
    await (await this.plugin).SecureStorage.removeItem(key);
  }

  async keys(): Promise<string[]> {
    return (await this.plugin).SecureStorage.keys();
  }

  async clear(): Promise<void> {
    await (await this.plugin).SecureStorage.clear();
  }
}

/** A browser has no such place. What the sandbox's customers leave lives as long as the tab. */
class BrowserSecureStore extends SecureStore {
  private prefix = '';

  async open(name: string): Promise<void> {
    this.prefix = `${name}_`;
  }

  async set(key: string, value: string): Promise<void> {
    sessionStorage.setItem(this.prefix + key, value);
  }

  async get(key: string): Promise<string | null> {
    return sessionStorage.getItem(this.prefix + key);
  }

  async remove(key: string): Promise<void> {
    sessionStorage.removeItem(this.prefix + key);
  }

  async keys(): Promise<string[]> {
    const ours = Object.keys(sessionStorage).filter((key) => key.startsWith(this.prefix));
    return ours.map((key) => key.slice(this.prefix.length));
  }

  async clear(): Promise<void> {
    for (const key of await this.keys()) await this.remove(key);
  }
}
