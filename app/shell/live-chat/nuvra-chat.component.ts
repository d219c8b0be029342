/*
 * Shows the chat button while the chat is available and the keyboard is away. The drag directive
 * reports the finger, a drop or a tap. A drop goes to the position service, whose answer comes
 * back as CSS classes; a tap asks for availability and business hours and opens the sheet with
 * both answers.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatConfigProvider } from '../../services/config-providers/chat-config.provider';
import { LoggingService } from '../../services/general/logging.service';
import { ResetService } from '../../services/general/reset.service';
import { KeyboardService } from '../../services/live-chat/keyboard.service';
import { LiveChatService } from '../../services/live-chat/live-chat.service';
import { NuvraChatService } from '../../services/live-chat/nuvra-chat.service';
import { SheetService } from '../../services/modal/sheet.service';
import { DragDirective, type Point } from './drag.directive';

const source = '[src:app:shell:live-chat:nuvra-chat.component]:';

/** The floating chat button. It stands right after a page's `ion-content`, and floats over that. */
@Component({
  selector: 'nuvra-chat',
  imports: [DragDirective, TranslatePipe],
  template: `
    @if (offered()) {
      <button
        #drag="drag"
        drag
        type="button"
        data-test="chat"
        [attr.aria-label]="'CHAT.BUTTON' | translate"
        [attr.aria-busy]="waiting()"
        [class]="position.horizontalPosition()"
        [class.dragged]="drag.finger()"
        [class.mirrored]="isLeft(drag.finger())"
        [style.--margin-bottom]="marginBottom()"
        (dropped)="snap($event)"
        (tapped)="openModal()"
      >
        <img alt="" draggable="false" [src]="picture()" />
      </button>
    }
  `,
  styleUrl: 'nuvra-chat.component.css',
  host: { '[class]': 'position.verticalPosition()', '[class.offered]': 'offered()' },
})
export class NuvraChatComponent {
  private readonly chatConfigProvider = inject(ChatConfigProvider);
  private readonly liveChatService = inject(LiveChatService);
  private readonly sheetService = inject(SheetService);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);
  protected readonly position = inject(NuvraChatService);
  readonly marginBottom = input('35px', { alias: 'margin-bottom' });
  /** "turquoise", or anything else for white. */
  readonly iconColor = input('turquoise');

  /**
   * Undefined until the service first emits, which counts as no keyboard.
   */
  private readonly keyboardVisible = toSignal(inject(KeyboardService).keyboardVisible);
  /**
   * Compared strictly, so a setting that is absent does not offer the chat.
   */
  protected readonly offered = computed(
    () => this.chatConfigProvider.chatSettings.isAvailable === true && !this.keyboardVisible(),
  );
  protected readonly picture = computed(
    () => `/assets/icon/chat-fab${this.iconColor() === 'turquoise' ? '' : '-white'}.svg`,
  );
  protected readonly waiting = signal(false);

  /**
   * During a drag the finger's half of the window decides, at rest the stored side. In a window
   * 400 pixels wide, 199 is left and 200 is already right.
   */
  protected isLeft(finger: Point | undefined): boolean {
    return finger ? finger.x < innerWidth / 2 : this.position.horizontalPosition() === 'start';
  }

  /**
   * The component keeps no position of its own; the service gets the drop point together with the
   * window's size to place it in.
   */
  protected snap({ x, y }: Point): void {
    this.position.snap(x, y, innerWidth, innerHeight);
  }

  protected async openModal(): Promise<void> {
    // The flag is both the lock and the button's busy state. It is set before the first wait, so a
    // second tap finds it and starts nothing.
    if (this.waiting()) return;
    this.waiting.set(true);
    // Taken before the two questions, so that the answer after them covers the whole wait.
    const samePage = this.resetService.watchPage();
    try {
      // Asked one after the other: if the first fails, the second is not asked and no sheet opens.
      const isChatAvailable = await this.liveChatService.determineAvailability();
      const isInBusinessHour = await this.liveChatService.checkBusinessHours();
      if (samePage()) await this.showSheet({ isChatAvailable, isInBusinessHour });
    } catch (error) {
      // A sheet that fails to load or open ends up here as well, since `showSheet` is awaited
      // inside the `try`.
      this.log.warn(source, error);
      void this.liveChatService.showFailure();
    } finally {
      // Also runs when the page has changed and no sheet was opened; otherwise the button would
      // stay locked.
      this.waiting.set(false);
    }
  }

  private async showSheet(inputs: object): Promise<void> {
    // The promise is passed on as it is, so the sheet's code is requested only here, at the first
    // opening.
    const component = import('./nuvra-chat.modal').then((m) => m.NuvraChatModal);
    await this.sheetService.open(component, { inputs, presenting: 'router' });
  }
}
