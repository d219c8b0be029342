import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ResourceLink } from '../../../services/general/resource-links';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';

const icons: Partial<Record<string, string>> = { POWER: 'electricity', GAS: 'gas' };

/** Moves the day of the month on which the deductions fall due. */
@Component({
  selector: 'edit-due-date',
  imports: [FormEntryComponent, SheetComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'edit-due-date.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class EditDueDateModal {
  private readonly prepaymentsService = inject(PrepaymentsService);
  readonly productName = input<string>();
  readonly division = input<string>();
  readonly currentDueDate = input<number>();
  readonly validFrom = input.required<string>();
  readonly links = input.required<ResourceLink[]>();
  /** Tells the customer, who may have closed this sheet meanwhile. `about` names the account, if another one is shown. */
  readonly tellSaved = input.required<(newDueDate: number, about?: string) => unknown>();

  protected readonly close = sheetCloser();
  protected readonly sending = new Sending('Failed to save the new due date!');
  protected readonly icon = computed(() => icons[this.division() ?? '']);
  protected readonly days = Array.from({ length: 31 }, (_, day) => `${day + 1}`.padStart(2, '0'));
  protected readonly selectedDayOfMonth = signal('');
  private readonly isSameDate = computed(() => Number(this.selectedDayOfMonth()) === Number(this.currentDueDate()));
  protected readonly isNewDate = computed(() => this.selectedDayOfMonth() !== '' && !this.isSameDate());

  protected selectDay(day: string): void {
    this.selectedDayOfMonth.set(day);
  }

  protected saveDueDate(): Promise<void> {
    const dayOfMonth = this.selectedDayOfMonth();
    const request = { dayOfMonth, validFrom: this.validFrom() };
    return this.sending.run({
      ready: () => this.isNewDate(),
      send: () => this.prepaymentsService.updateDateNX(request, this.links()),
      recheck: () => this.prepaymentsService.findNxChange(request, this.links()),
      saved: async () => {
        await this.close();
        await this.tellSaved()(Number(dayOfMonth), this.sending.about());
      },
      failed: (_, lost) => this.prepaymentsService.getNx(lost, this.links()),
      errorSheet: { title: 'MY_PREPAYMENTS.ERROR.SUBMIT_FAILED_DUE_DATE', withContact: false },
    });
  }
}
