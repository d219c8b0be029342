import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/firebase.service';
import { type ChatSettings, type LiveChatConfig, liveChatConfigs, localChatSettings } from './chat-config';
import { EnvironmentProvider } from './environment.provider';

/** How the live chat connects, and when it is open. */
@Injectable({ providedIn: 'root' })
export class ChatConfigProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  /** In force. */
  chatSettings: ChatSettings = localChatSettings;

  async getSalesforceChatConfig(): Promise<LiveChatConfig> {
    const { env } = this.environmentProvider.environment;
    if (env === 'PP') return liveChatConfigs.PP;
    if (env.includes('PG')) return liveChatConfigs.PG;
    const builtIn = { defaultConfig: liveChatConfigs.PROD, uatConfig: liveChatConfigs.UAT };
    const remote = await this.firebaseService.getFirebaseValue<Partial<typeof builtIn>>(
      'salesforceChatConfig',
      builtIn,
    );
    const name = env === 'UAT' ? 'uatConfig' : 'defaultConfig';
    return remote[name] ?? builtIn[name];
  }

  getChatSettings(): Promise<ChatSettings> {
    return this.firebaseService.getFirebaseValue('salesforceChatSettings', localChatSettings);
  }
}
