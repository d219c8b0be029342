/*
 * Shows an error whose texts and buttons come in as inputs. Two computed values settle what the
 * template may offer: a reload, and a number to call that joins the inputs with the configured
 * support contact. One method leads away from the error to the offline meter reading.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorModalProvider } from '../../services/modal/error-modal.provider';
import type { ErrorModalOptions } from '../../services/modal/modal-options';
import { SheetService } from '../../services/modal/sheet.service';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Tells the user what failed, and what can be done. */
@Component({
  selector: 'error-modal',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'error.modal.html',
  styleUrl: '../sheet/sheet.css',
})
export class ErrorModal {
  protected readonly close = sheetCloser();
  private readonly sheetService = inject(SheetService);
  private readonly nav = inject(NavController);
  readonly title = input<string>();
  readonly subTitle = input<string>();
  readonly description = input<string>();
  readonly withContact = input<boolean>();
  readonly phone = input<string>();
  readonly contactLabel = input<string>();
  readonly reloadButton = input<boolean>();
  readonly reloadFunction = input<ErrorModalOptions['reloadFunction']>();
  readonly okButtonText = input<string>();
  readonly showCloseLink = input<boolean | undefined>(true);
  readonly showMeterReadButton = input<boolean | undefined>(false);

  private readonly support = inject(ErrorModalProvider).nuvraSupportConfig;
  /**
   * Needs both the flag and the function; with either one missing there is nothing to run, and the
   * value is undefined.
   */
  protected readonly reload = computed(() => (this.reloadButton() ? this.reloadFunction() : undefined));
  /** Whom to call, if there is anybody. */
  protected readonly contact = computed(() => {
    const { showSupportContactInfo, supportPhoneNumber } = this.support();
    const number = this.phone() || supportPhoneNumber?.phoneNumber;
    // The configuration and the caller must both say true; an input left unset counts as no.
    if (showSupportContactInfo !== true || this.withContact() !== true || !number) return undefined;
    // The caller's phone goes before the configured number and is shown as it is. Without it, a
    // phoneNumber '0800123' with formattedNumber '0800 123' is shown with the space and kept
    // without it.
    return { number, shown: this.phone() || supportPhoneNumber.formattedNumber || number };
  });

  protected async readMeter(): Promise<void> {
    // Comes first, so that no sheet lies over the new page.
    await this.sheetService.closeAll();
    await this.nav.navigateRoot('/offline-meter');
  }
}
