import { inject, Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import type { ChatDeployment } from '../environments/environment';
import { InAppBrowser } from './in-app-browser';
import { native } from './native';

/** What the chat kit needs to connect. */
export interface LiveChatConfig {
  colors: { brandPrimary: string; brandSecondary: string };
  liveAgent: ChatDeployment;
  liveAgentChat: ChatDeployment;
}

/** What the agent is told with a chat, unseen by the customer. */
export interface PrechatField {
  type: 'hidden';
  label: string;
  /** Where the chat's record keeps the value. */
  transcriptField: string;
  value: string;
}

/** The outside chat service's kit, with a window of its own. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeLiveChat() : new SandboxLiveChat()) })
export abstract class LiveChat {
  abstract initialise(config: LiveChatConfig): Promise<void>;
  /** Whether an agent can take a chat. */
  abstract isAgentAvailable(): Promise<boolean>;
  abstract clearPrechatFields(): Promise<void>;
  abstract addPrechatField(field: PrechatField): Promise<void>;
  /** Ends once the window is open. */
  abstract open(): Promise<void>;
}

/** A plugin can only answer with a record. */
type LiveChatPlugin = Omit<LiveChat, 'isAgentAvailable'> & { isAgentAvailable(): Promise<{ available: boolean }> };

class NativeLiveChat extends LiveChat {
  private readonly plugin = registerPlugin<LiveChatPlugin>('LiveChat');

  initialise(config: LiveChatConfig): Promise<void> {
    return this.plugin.initialise(config);
  }

  async isAgentAvailable(): Promise<boolean> {
    return (await this.plugin.isAgentAvailable()).available;
  }

  clearPrechatFields(): Promise<void> {
    return this.plugin.clearPrechatFields();
  }

  addPrechatField(field: PrechatField): Promise<void> {
    return this.plugin.addPrechatField(field);
  }

  open(): Promise<void> {
    return this.plugin.open();
  }
}

/** In a browser the sandbox plays agent and window. */
class SandboxLiveChat extends LiveChat {
  private readonly frame = inject(InAppBrowser);
  private connection: Record<string, string> = {};
  private fields: Record<string, string> = {};

  async initialise({ liveAgentChat: { orgId, buttonId } }: LiveChatConfig): Promise<void> {
    this.connection = { orgId, buttonId };
  }

  async isAgentAvailable(): Promise<boolean> {
    const answer = await fetch(this.address('availability'));
    if (!answer.ok) throw new Error(`The chat service answered ${answer.status}`);
    return ((await answer.json()) as { available: boolean }).available;
  }

  async clearPrechatFields(): Promise<void> {
    this.fields = {};
  }

  async addPrechatField({ transcriptField, value }: PrechatField): Promise<void> {
    this.fields[transcriptField] = value;
  }

  open(): Promise<void> {
    return this.frame.open(this.address('window', this.fields));
  }

  private address(path: string, fields = {}): string {
    return `/sandbox/chat/${path}?${new URLSearchParams({ ...this.connection, ...fields }).toString()}`;
  }
}
