import { Injectable } from '@angular/core';
import type { FirebaseRemoteConfigPlugin } from '@capacitor-firebase/remote-config';
import { registerPlugin } from '@capacitor/core';
import { native } from './native';

/** The supplier's settings in the cloud, as texts by key. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeRemoteConfig() : new SandboxRemoteConfig()) })
export abstract class RemoteConfig {
  abstract fetch(minimumIntervalInSeconds: number): Promise<void>;
  /** Puts into force what was fetched. */
  abstract activate(): Promise<void>;
  /** The empty text for a key that is not set. */
  abstract getText(key: string): Promise<string>;
}

class NativeRemoteConfig extends RemoteConfig {
  /** Registered by hand: the package would bring the cloud's whole web library. */
  private readonly plugin = registerPlugin<FirebaseRemoteConfigPlugin>('FirebaseRemoteConfig');

  async fetch(minimumFetchIntervalInSeconds: number): Promise<void> {
    await this.plugin.fetchConfig({ minimumFetchIntervalInSeconds });
  }

  async activate(): Promise<void> {
    await this.plugin.activate();
  }

  async getText(key: string): Promise<string> {
    return (await this.plugin.getString({ key })).value;
  }
}

const kept = 'SandboxRemoteConfig';

/** As on a phone, what was put into force outlasts a restart. */
class SandboxRemoteConfig extends RemoteConfig {
  private active = JSON.parse(sessionStorage.getItem(kept) ?? '{}') as Record<string, string>;
  private fetched = this.active;

  async fetch(): Promise<void> {
    const answer = await fetch('/sandbox/remote-config');
    if (!answer.ok) throw new Error(`Remote configuration answered ${answer.status}`);
    this.fetched = (await answer.json()) as Record<string, string>;
  }

  async activate(): Promise<void> {
    this.active = this.fetched;
    sessionStorage.setItem(kept, JSON.stringify(this.active));
  }

  async getText(key: string): Promise<string> {
    return this.active[key] ?? '';
  }
}
