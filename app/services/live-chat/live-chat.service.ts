/*
 * Stands between the app's screens and the chat kit. Availability is asked of the kit after it has
 * been started with the remote configuration, while business hours are worked out on the phone
 * from the chat settings. The details sent along and the opening of the chat are separate calls,
 * so the details have to be added before the chat is opened.
 */
import { inject, Injectable } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { Device } from '../../platform/device';
import { LiveChat } from '../../platform/live-chat';
import type { ChatSettings } from '../config-providers/chat-config';
import { ChatConfigProvider } from '../config-providers/chat-config.provider';
import { LoggingService } from '../general/logging.service';
import { injectTexts } from '../general/texts';
import { displayedHours, isInBusinessHours } from './business-hours';
import { ToastService } from './toast.service';

const source = '[src:app:services:live-chat:live-chat.service]:';

/** Milliseconds that the kit may take to say whether an agent is free. */
const patience = 10_000;

/** Finds out whether a chat can begin, and hands the customer over to the chat kit. */
@Injectable({ providedIn: 'root' })
export class LiveChatService {
  private readonly plugin = inject(LiveChat);
  private readonly device = inject(Device);
  private readonly chatConfigProvider = inject(ChatConfigProvider);
  private readonly toastService = inject(ToastService);
  private readonly text = injectTexts();
  private readonly log = inject(LoggingService);

  async determineAvailability(): Promise<boolean> {
    // A failed start is only logged by `initLiveChat`, so the question still goes to the kit,
    // whose answer or error then decides.
    const answer = this.initLiveChat().then(() => this.plugin.isAgentAvailable());
    try {
      // The time limit covers the wait for the device, the configuration and the start as well as
      // the question. When it runs out the promise rejects, but the work begun above isn't
      // cancelled.
      return await firstValueFrom(from(answer).pipe(timeout(patience)));
    } catch (error) {
      this.log.error(source, 'Failed to determine availability', error);
      throw error;
    }
  }

  async checkBusinessHours(): Promise<boolean> {
    const settings = await this.chatConfigProvider.getChatSettings();
    // Leaves the hours on the provider before answering, so they can be shown when the answer is
    // no, too.
    this.formatBusinessHoursForDisplay(settings);
    return isInBusinessHours(settings.businessHours, new Date());
  }

  /** Somebody who is not signed in chats without a name. */
  async addPrechatDetails(isNx: boolean, wkcId: string): Promise<void> {
    const add = (label: string, transcriptField: string, value: string) =>
      this.plugin.addPrechatField({ type: 'hidden', label, transcriptField, value });
    // Has to come before the early return: otherwise somebody without an id would chat with the
    // fields of the customer before.
    await this.plugin.clearPrechatFields();
    if (!wkcId) return;
    await add('WKCId', 'WKCId__c', wkcId);
    await add('isNXMode', 'IsNXMode__c', `${isNx}`);
  }

  async openLiveChat(): Promise<void> {
    try {
      await this.plugin.open();
      this.log.info(source, 'Chat opened');
    } catch (error) {
      this.log.error(source, error);
      // The error ends here: a caller learns of it neither by a rejection nor by a return value.
      await this.showFailure();
    }
  }

  showFailure(): Promise<void> {
    return this.toastService.showErrorMessage(this.text('CHAT.ERROR'), 5000);
  }

  private formatBusinessHoursForDisplay({ businessHours }: ChatSettings): void {
    this.chatConfigProvider.businessHoursForDisplay = displayedHours(businessHours);
  }

  private async initLiveChat(): Promise<void> {
    try {
      await this.device.ready;
      await this.plugin.initialise(await this.chatConfigProvider.getSalesforceChatConfig());
      this.log.info(source, 'Chat initialised');
    } catch (error) {
      this.log.error(source, error);
    }
  }
}
