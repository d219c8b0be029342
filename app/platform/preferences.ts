import { Injectable } from '@angular/core';

/** Texts under keys that outlive the app's run. The plugin works in a browser as well. */
@Injectable({ providedIn: 'root' })
export class Preferences {
  private readonly plugin = import('@capacitor/preferences');

  async set(key: string, value: string): Promise<void> {
    await (await this.plugin).Preferences.set({ key, value });
  }

  async get(key: string): Promise<string | null> {
    return (await (await this.plugin).Preferences.get({ key })).value;
  }

  async remove(key: string): Promise<void> {
    await (await this.plugin).Preferences.remove({ key });
  }

  async keys(): Promise<string[]> {
    return (await (await this.plugin).Preferences.keys()).keys;
  }
}
