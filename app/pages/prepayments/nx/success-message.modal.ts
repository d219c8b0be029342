import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonModalToken, NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { germanDay } from '../../../services/general/dates';
import { SheetService } from '../../../services/modal/sheet.service';
import { InboxSegment, openInbox } from '../../../services/postbox/inbox-navigation';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { SuccessHeadlineComponent } from '../../../shell/sheet/success-headline.component';
import { TappableDirective } from '../../../shell/tappable/tappable.directive';
import { openDeliveryChannel } from '../../../services/customerdata/open-delivery-channel';
import type { Amount } from '../amount/amount-rules';
import { EurosPipe } from '../amount/euros.pipe';

/** Confirms a new amount or due day. Whoever gets the letter about it by post is offered e-mail. */
@Component({
  selector: 'app-success-message',
  imports: [EurosPipe, FormEntryComponent, SheetComponent, SuccessHeadlineComponent, TappableDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'success-message.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: 'a { font-weight: bold; text-decoration: underline; }',
})
export class NxSuccessMessageModal {
  private readonly nav = inject(NavController);
  private readonly sheetService = inject(SheetService);
  readonly type = input.required<'amount' | 'date'>();
  readonly newAmount = input<Amount>();
  readonly currency = input('');
  readonly newDueDate = input<number>();
  readonly oldDueDate = input<number>();
  readonly validFromDate = input<string>();
  readonly communicationChannel = input<string>();

  protected readonly germanDay = germanDay;
  protected readonly close = sheetCloser();
  protected readonly texts = computed(
    () => `MY_PREPAYMENTS.MODAL.ZRB.${this.type() === 'date' ? 'DUE_DATE' : 'NEW_AMOUNT'}.`,
  );
  /** A plan may have had no due day of its own before. */
  protected readonly text = computed(
    () => this.texts() + (this.type() === 'date' && !this.oldDueDate() ? 'TEXT_FIRST' : 'TEXT'),
  );
  private readonly commPrefs = toSignal(inject(CommunicationService).commPrefs, { requireSync: true });
  /** What is offered beside is about the account that is shown. */
  protected readonly aboutShown = !inject(IonModalToken).dataset['about'];
  /** Until the customer takes the offer. */
  protected readonly byPost = computed(
    () =>
      this.aboutShown && (this.commPrefs().data?.communicationChannel ?? this.communicationChannel()) === 'POSTMAIL',
  );

  protected async goToPostbox(): Promise<void> {
    await Promise.all([this.close(), openInbox(this.nav, 'NX', { segment: InboxSegment.NOTIFICATIONS })]);
  }

  protected async goHome(): Promise<void> {
    await Promise.all([this.close(), this.nav.navigateRoot('/tabs/dashboard')]);
  }

  protected editChannel(): Promise<void> {
    return openDeliveryChannel(this.sheetService, 'NX');
  }
}
