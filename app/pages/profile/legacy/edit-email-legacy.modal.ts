import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, tap } from 'rxjs';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ModalService } from '../../../services/modal/modal.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { submitError } from '../contact-lists';
import { emailField, isRejected, valueOf } from '../email-field';

const source = '[src:app:pages:profile:legacy:edit-email-legacy.modal]:';

/** Changes the address that the customer signs in with on the older backend. */
@Component({
  selector: 'app-edit-email-legacy',
  imports: [ErrorCardComponent, SheetComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal [loading]="user().status === 'PENDING' || sending.busy()">
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MY_DATA.COMMUNICATION.CHANGE_EMAIL' | translate" />
      <div class="stack">
        @if (present() !== undefined || user().status !== 'FAILED') {
          <nuvra-ui-input
            autocomplete-keyword="email"
            type="email"
            [label]="'MY_DATA.ADDRESS_DATA.LABEL.EMAIL' | translate"
            [value]="newEmail()"
            [error]="email.result()?.message ?? '' | translate"
            (typed)="email.type($event)"
          />
        } @else {
          <app-error-card (reload)="account.reload()" />
        }
        <small class="note">{{ 'MY_DATA.LABEL.REQUIRED' | translate }}</small>
      </div>
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'global.SAVE' | translate"
        [disabled]="!canSave()"
        (click)="submitChanges()"
      />
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="close()" />
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class EditEmailLegacyModal {
  private readonly modalService = inject(ModalService);
  private readonly customerService = inject(CustomerService);
  protected readonly close = sheetCloser();
  protected readonly sending = new Sending(source, 'customer');
  protected readonly account = pageAccount({
    type: 'Legacy',
    load: ({ links }) => this.customerService.getUser(false, 'Legacy', links),
  });

  protected readonly email = emailField(source, 500);
  protected readonly newEmail = computed(() => valueOf(this.email));
  protected readonly user = toSignal(this.customerService.user, { requireSync: true });
  /** It stays while a change is under way, and when it has failed. */
  protected readonly present = toSignal(
    this.customerService.user.pipe(
      filter(({ status }) => status === 'SUCCESS'),
      map(({ data }) => data?.email ?? ''),
      tap((email) => this.email.load(email)),
    ),
  );
  protected readonly canSave = computed(
    () => !isRejected(this.email) && this.present() !== undefined && ![this.present(), ''].includes(this.newEmail()),
  );

  protected submitChanges(): Promise<void> {
    // the page shows the record again
    const load = (force: boolean) =>
      this.account.reload(({ links }) => this.customerService.getUser(force, 'Legacy', links));
    let sent = '';
    return this.sending.run({
      ready: () => this.email.settled().then(this.canSave),
      rejected: () => isRejected(this.email),
      send: () => this.customerService.updateLegacyEmail((sent = this.newEmail())),
      recheck: () => this.customerService.findLegacyEmail(sent),
      saved: async () => {
        if (this.user().status === 'FAILED') load(true); // its answer got lost
        await this.close();
        const text = 'SETTINGS.TEXT.MODAL_SUCCESS_LEGACY';
        await this.modalService.showSuccessModal({ text, about: this.sending.about() }, 'router');
      },
      failed: (_, lost) => load(lost),
      errorSheet: { ...submitError, withContact: false },
    });
  }
}
