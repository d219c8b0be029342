/*
 * Receives the accepted change as inputs from the page that opens it, and prepares them for
 * display in a sheet. It has two ways out, closing and going to the dashboard, and both dismiss
 * the sheet and then ask for a review.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay, toDate } from '../../../services/general/dates';
import { germanNumber } from '../../../services/general/numbers';
import { ReviewService } from '../../../services/review/review.service';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import type { Amount } from '../amount/amount-rules';
import { EurosPipe } from '../amount/euros.pipe';

/** Confirms a new due day, or a new amount with the credit or back-payment that it will lead to. */
@Component({
  selector: 'app-success-message',
  imports: [EurosPipe, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'success-message.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class LegacySuccessMessageModal {
  private readonly nav = inject(NavController);
  private readonly reviewService = inject(ReviewService);
  private readonly dismiss = sheetCloser();
  /** Empty if only the due day has moved. */
  readonly amount = input.required<Amount>();
  readonly currency = input.required<string>();
  readonly date = input.required<string>();
  /**
   * Undefined if no credit could be worked out for the change.
   */
  readonly balance = input<number>();
  readonly positiveBalance = input(false);
  /**
   * For a date of 2030-05-15 this is 15.
   */
  protected readonly dayOfMonth = computed(() => toDate(this.date()).getDate());
  protected readonly germanDay = germanDay;
  protected readonly germanNumber = germanNumber;

  /**
   * The order matters: the review is requested only after the sheet is gone, so the two don't
   * overlap.
   */
  protected async close(): Promise<void> {
    await this.dismiss();
    await this.reviewService.requestReview();
  }

  /**
   * Navigation starts at once instead of waiting for the review request, which may take a while;
   * the promise resolves when both are done.
   */
  protected async goHome(): Promise<void> {
    await Promise.all([this.close(), this.nav.navigateRoot('/tabs/dashboard')]);
  }
}
