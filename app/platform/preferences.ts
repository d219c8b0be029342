import { Injectable } from '@angular/core';
import { Preferences as plugin } from '@capacitor/preferences';

/** Texts under keys that outlive the app's run. The plugin works in a browser as well. */
@Injectable({ providedIn: 'root' })
export class Preferences {
  async set(key: string, value: string): Promise<void> {
    await plugin.set({ key, value });
  }

  async get(key: string): Promise<string | null> {
    return (await plugin.get({ key })).value;
  }

  async remove(key: string): Promise<void> {
    await plugin.remove({ key });
  }

  async keys(): Promise<string[]> {
    return (await plugin.keys()).keys;
  }
}
