/*
 * Picks one of three views from its two inputs and the chat settings, and starts the chat from the
 * last of them. Starting hands the customer's details to the chat service, opens the chat, reports
 * it to tracking and closes the sheet. The sheet does not check availability itself: it relies on
 * what it is given when it opens.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatConfigProvider } from '../../services/config-providers/chat-config.provider';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { LookupService } from '../../services/contract/lookup.service';
import { BrowserService } from '../../services/general/browser.service';
import { LoggingService } from '../../services/general/logging.service';
import { ResetService } from '../../services/general/reset.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { LiveChatService } from '../../services/live-chat/live-chat.service';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

const source = '[src:app:shell:live-chat:nuvra-chat.modal]:';

/** Offers the chat, or says why there is none just now. */
@Component({
  selector: 'app-nuvra-chat-modal',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-chat.modal.html',
  styleUrl: 'nuvra-chat.modal.css',
})
export class NuvraChatModal {
  private readonly liveChatService = inject(LiveChatService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly lookupService = inject(LookupService);
  private readonly resetService = inject(ResetService);
  private readonly trackingService = inject(TrackingService);
  private readonly log = inject(LoggingService);
  private readonly chatConfigProvider = inject(ChatConfigProvider);
  protected readonly browserService = inject(BrowserService);
  protected readonly close = sheetCloser();
  /**
   * With neither input set, the defaults lead to the view for an unavailable chat, not to an
   * offer.
   */
  readonly isChatAvailable = input(false);
  readonly isInBusinessHour = input(true);

  /**
   * Read once, when the sheet is created.
   */
  protected readonly hours = this.chatConfigProvider.businessHoursForDisplay;
  /**
   * The order decides: outside business hours wins even if the chat is unavailable too, so false
   * for both inputs gives picture 2. Only the last view carries `start`.
   */
  protected readonly view = computed(() => {
    const { businessHours, notAvailableText, showCallbackLink } = this.chatConfigProvider.chatSettings;
    if (!this.isInBusinessHour())
      return { title: 'CHAT.OUTSIDE_BUSINESS_HOURS_TITLE', text: businessHours.offTimeText, picture: 2, form: true };
    // Here `form` depends on the settings: with `showCallbackLink` true it is false, while outside
    // business hours it is true regardless.
    if (!this.isChatAvailable())
      return { title: 'CHAT.CHAT_UNAVAILABLE_HEADER', text: notAvailableText, picture: 3, form: !showCallbackLink };
    return { title: 'CHAT.HELP_REQUIRED', text: 'CHAT.HOWTO', picture: 1, start: true };
  });
  /**
   * Never set back, because the sheet closes after a success and after a failure alike: one
   * attempt for each sheet.
   */
  private started = false;

  protected async openChat(): Promise<void> {
    if (this.started) return;
    this.started = true;
    try {
      // The look-up outlives a logout, and whoever chats from the login page may be somebody else.
      const wkcId = this.resetService.loggedOut ? '' : this.lookupService.wkcId;
      // Awaited, so the details are handed over before the chat opens. If this fails, or the
      // contract cannot be read, the chat is neither opened nor tracked.
      await this.liveChatService.addPrechatDetails(
        this.contractAccountService.getSelectedContract().type === 'NX',
        wkcId,
      );
      // Neither this nor the tracking is waited for, so the sheet can close while both are still
      // under way.
      void this.liveChatService.openLiveChat();
      void this.trackingService.trackEvent(TrackingEvent.OPEN, {
        category: TrackingCategory.INTERACTION,
        element_id: TrackingId.CHAT,
        journey_id: TrackingId.SMART_HELP,
        tool_id: TrackingId.SMART_HELP,
        step_id: TrackingId.CHAT_WINDOW,
        live_chat_version: 'not_exists',
      });
    } catch (error) {
      this.log.error(source, 'Failed to open chat!', error);
    }
    // Stands after the `try`, so the sheet closes even when the chat could not be opened.
    await this.close();
  }
}
