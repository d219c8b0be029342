import { builtIn } from '../../environments';
import type { ChatDeployment } from '../../environments/environment';
import type { LiveChatConfig } from '../../platform/live-chat';

export interface ChatSettings {
  /** Local clock times; from "0:00" to "0:00" is closed. */
  businessHours: {
    weekdays: { from: string; to: string };
    weekend: { from: string; to: string; includeSunday: boolean };
    /** Text key, shown outside these hours. */
    offTimeText: string;
  };
  isAvailable: boolean;
  /** Text key, shown while no agent is free. */
  notAvailableText: string;
  errorText: string;
  showCallbackLink: boolean;
}

/** Full hours, as texts name them. */
export type DisplayedHours = Record<'weekdays' | 'weekend', { from: string; to: string }>;

const config = (deployment: ChatDeployment): LiveChatConfig => ({
  colors: { brandPrimary: '#1ea2b1', brandSecondary: '#ea1b0a' },
  liveAgent: deployment,
  liveAgentChat: deployment,
});

const { chat } = builtIn.supplier;

/** By the name of the environment. */
export const liveChatConfigs = {
  PROD: config(chat.PROD),
  UAT: config(chat.UAT),
  PP: config(chat.PP),
  PG: config(chat.PG),
};

/** Closed until remote configuration opens the chat. */
export const localChatSettings: ChatSettings = {
  businessHours: {
    weekdays: { from: '8:00', to: '17:00' },
    weekend: { from: '0:00', to: '0:00', includeSunday: false },
    offTimeText: 'CHAT.OUTSIDE_BUSINESS_HOURS',
  },
  isAvailable: false,
  notAvailableText: 'CHAT.CHAT_UNAVAILABLE_DESCRIPTION',
  errorText: 'CHAT.CHAT_UNAVAILABLE_DESCRIPTION',
  showCallbackLink: true,
};
