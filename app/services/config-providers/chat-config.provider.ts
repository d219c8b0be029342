/*
 * Chooses the live chat's connection by environment and holds the chat settings in force, which
 * start out as the local ones. Fetching settings does not put them in force: `getChatSettings`
 * only returns them, and a caller has to assign them to `chatSettings`. That assignment goes
 * through a signal, which is what lets screens follow.
 */
import { inject, Injectable, signal } from '@angular/core';
import type { LiveChatConfig } from '../../platform/live-chat';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { type ChatSettings, type DisplayedHours, liveChatConfigs, localChatSettings } from './chat-config';
import { EnvironmentProvider } from './environment.provider';

/** How the live chat connects, and when it is open. */
@Injectable({ providedIn: 'root' })
export class ChatConfigProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly settings = signal(localChatSettings);
  /** As of the last look at the clock. */
  businessHoursForDisplay?: DisplayedHours;

  /** In force. A screen that reads them follows a change. */
  get chatSettings(): ChatSettings {
    return this.settings();
  }

  set chatSettings(settings: ChatSettings) {
    this.settings.set(settings);
  }

  async getSalesforceChatConfig(): Promise<LiveChatConfig> {
    const { env } = this.environmentProvider.environment;
    if (env === 'PP') return liveChatConfigs.PP;
    // Matches any name that contains PG. Like PP, these environments use the built-in deployment
    // and never ask remote configuration.
    if (env.includes('PG')) return liveChatConfigs.PG;
    const builtIn = { defaultConfig: liveChatConfigs.PROD, uatConfig: liveChatConfigs.UAT };
    const remote = await this.firebaseService.getFirebaseValue<Partial<typeof builtIn>>(
      'salesforceChatConfig',
      builtIn,
    );
    const name = env === 'UAT' ? 'uatConfig' : 'defaultConfig';
    // The remote value may hold just one of the two entries. With only `defaultConfig` there, UAT
    // still gets its built-in deployment.
    return remote[name] ?? builtIn[name];
  }

  getChatSettings(): Promise<ChatSettings> {
    return this.firebaseService.getFirebaseValue('salesforceChatSettings', localChatSettings);
  }
}
