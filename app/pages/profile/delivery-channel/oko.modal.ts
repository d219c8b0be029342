import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { ModalService } from '../../../services/modal/modal.service';
import { NbaAnswer } from '../../../services/nba/nba';
import { Sending } from '../../../shell/form/sending';
import { pageAccount } from '../../../shell/page/page-account';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { popUpAnswer } from '../pop-up-answer';
import { channelRefused } from './edit-communication-prefs';
import { OnlineConsentComponent } from './online-consent.component';

const source = '[src:app:pages:profile:delivery-channel:oko.modal]:';

/** The pop-up that invites a customer of the newer platform to get letters online. */
@Component({
  selector: 'app-oko',
  imports: [OnlineConsentComponent, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal [loading]="sending.busy()">
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'OKO.TITLE' | translate" />
      <div class="stack">
        <div class="panel stack highlighted">
          <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="'OKO.INFO_BOX.TITLE' | translate" />
          <p>{{ 'OKO.INFO_BOX.TEXT' | translate }}</p>
        </div>
        <app-online-consent [(agreed)]="okoChecked" />
        <nuvra-ui-button
          full-width
          [text]="'OKO.BUTTON.SUBMIT' | translate"
          [disabled]="!okoChecked()"
          (click)="submitOko()"
        />
        <nuvra-ui-button full-width rank="secondary" [text]="'OKO.BUTTON.CANCEL' | translate" (click)="decline()" />
      </div>
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: '.highlighted { background: var(--nuvra-limeyellow-50); }',
})
export class OkoModal {
  private readonly communicationService = inject(CommunicationService);
  private readonly modalService = inject(ModalService);
  private readonly account = pageAccount({ type: 'NX' });
  private readonly submitNba = popUpAnswer('OKO');
  protected readonly sending = new Sending(`${source} Failed to save oko!`);
  protected readonly okoChecked = signal(false);

  protected submitOko(): Promise<void> {
    const [payload, links] = [{ communicationChannel: 'EMAIL' } as const, this.account.links()];
    return this.sending.run({
      ready: () => this.okoChecked(),
      send: () => this.communicationService.updateCommunicationPrefs(payload, links, 'NX'),
      recheck: () => this.communicationService.findSavedPrefs(payload, links, 'NX'),
      reload: () =>
        this.account.reload((shown) => this.communicationService.getCommunicationPrefs(true, 'NX', shown.links)),
      saved: async () => {
        await this.submitNba(NbaAnswer.YES);
        await this.modalService.showSuccessModal({
          titleIcon: 'rating_positive',
          title: 'OKO.SUCCESS.TITLE',
          text: 'OKO.SUCCESS.TEXT',
          about: this.sending.about(),
        });
      },
      errorSheet: channelRefused,
    });
  }

  protected decline(): void {
    if (!this.sending.busy()) void this.submitNba(NbaAnswer.NO);
  }
}
