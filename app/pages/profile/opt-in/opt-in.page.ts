import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalService } from '../../../services/modal/modal.service';
import { contactPointTypes } from '../../../services/opt-in/consent';
import { OptInService } from '../../../services/opt-in/opt-in.service';
import { BackButtonComponent } from '../../../shell/back-button/back-button.component';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { OutsideHtmlDirective } from '../../../shell/outside-html/outside-html.directive';
import { AdvantagesComponent } from './advantages.component';
import { ConsentForm } from './consent-form';
import { ConsentRowsComponent } from './consent-rows.component';

/** Gives and withdraws the consent to advertising, channel by channel. */
@Component({
  selector: 'app-opt-in',
  imports: [
    AdvantagesComponent,
    BackButtonComponent,
    BusyDirective,
    ConsentRowsComponent,
    ContractHeaderComponent,
    ErrorCardComponent,
    IonContent,
    OutsideHtmlDirective,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-switch-contract-header hideText />
    <ion-content [busy]="form.busy()">
      <div class="page">
        <nuvra-back-button link="/tabs/menu/profile/nx" [headline]="'OPT_IN.TITLE' | translate" />
        <app-opt-in-advantages />
        @if (form.failed()) {
          <app-error-card (reload)="form.reload()" />
        } @else {
          <div class="wording" [outsideHtml]="form.text('consentText')"></div>
          <app-consent-rows [rows]="form.rows" />
          <div class="wording revoke" [outsideHtml]="form.text('revokeText')"></div>
          <nuvra-ui-button
            full-width-on-mobile
            scheme="red"
            [text]="'OPT_IN.BUTTON.SAVE' | translate"
            [disabled]="!form.ready()"
            (click)="form.submitConsent()"
          />
          <div class="wording note" [outsideHtml]="form.text('footnoteText')"></div>
        }
      </div>
    </ion-content>
  `,
  styleUrl: 'wording.css',
})
export class OptInPage {
  private readonly optInService = inject(OptInService);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  protected readonly form = new ConsentForm({
    channels: contactPointTypes,
    inputChannel: 'Reri Nuvra App Meine Daten',
    errorRoute: 'profile',
    texts: () => this.optInService.getOptInConfig('profile'),
    gate: (changes, valid) => changes.length > 0 && valid,
    nothingToEdit: () => void this.leaveWithError(),
  });

  /** The page lives on while another tab shows, and leads nobody away from there. */
  private async leaveWithError(): Promise<void> {
    await this.modalService.showError('profile', { withContact: false });
    if (this.router.url.includes('opt-in')) await this.nav.navigateBack('/tabs/menu/profile/nx');
  }
}
