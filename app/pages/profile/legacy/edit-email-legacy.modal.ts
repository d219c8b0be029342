import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, tap } from 'rxjs';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { type EditResult, submitError } from '../contact-lists';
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
  private readonly customerService = inject(CustomerService);
  protected readonly close = sheetCloser<EditResult>();
  protected readonly sending = new Sending(source);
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
    return this.sending.run({
      ready: () => this.email.settled().then(this.canSave),
      send: () => this.customerService.updateLegacyEmail(this.newEmail()),
      saved: () => this.close({ status: 'SUCCESS' }),
      // the page shows the record again
      failed: (_, lost) => this.account.reload(({ links }) => this.customerService.getUser(lost, 'Legacy', links)),
      errorSheet: { ...submitError, withContact: false },
    });
  }
}
