/*
 * Shows a placeholder, the state of the second factor or an error card, depending on the status
 * that the service publishes. The account helper triggers the loading for the selected account,
 * and the result comes back through the service's stream, not through the helper. The link opens
 * the sheet for setting up or for deactivating, and the error card starts the loading again.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { isProtected, MfaService } from '../../services/mfa/mfa.service';
import { SheetService } from '../../services/modal/sheet.service';
import { ErrorCardComponent } from '../error-card/error-card.component';
import { accountWithMfa } from './account-with-mfa';

/** Whether the login is protected by a second factor, and the way to change that. */
@Component({
  selector: 'mfa',
  imports: [ErrorCardComponent, IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @switch (mfaStatus().status) {
      @case ('PENDING') {
        <ion-skeleton-text animated />
      }
      @case ('SUCCESS') {
        <div class="box">
          <strong>{{ 'MFA.TITLE' | translate }}</strong>
          <nuvra-ui-link
            icon="edit"
            [text]="(active() ? 'MFA.DEACTIVATE_LINK' : 'MFA.ACTIVATE_LINK') | translate"
            (click)="openMfaModal(active() ? 'deactivate' : 'setup')"
          />
        </div>
      }
      @case ('FAILED') {
        <app-error-card (reload)="account.reload()" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    ion-skeleton-text {
      height: 74px;
    }

    .box {
      display: flex;
      flex-direction: column;
      align-items: flex-start;
      gap: var(--nuvra-margin-small);
    }
  `,
})
export class MfaComponent {
  private readonly sheetService = inject(SheetService);
  /**
   * The stream has to give a value on subscription, or toSignal throws. In return the template
   * needs no case for an undefined status.
   */
  protected readonly mfaStatus = toSignal(inject(MfaService).mfaStatusObs, { requireSync: true });
  /**
   * Decides both the text of the link and the sheet behind it, so the two can't disagree.
   */
  protected readonly active = computed(() => isProtected(this.mfaStatus().data));
  protected readonly account = accountWithMfa();

  protected async openMfaModal(kind: 'setup' | 'deactivate'): Promise<void> {
    // Only the sheet that is needed gets imported, and only on the press.
    const sheet =
      kind === 'setup'
        ? import('./mfa-set-up.modal').then((m) => m.MfaSetUpModal)
        : import('./mfa-deactivate.modal').then((m) => m.MfaDeactivateModal);
    await this.sheetService.open(sheet);
  }
}
