import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NbaAnswer } from '../../../services/nba/nba';
import { OptInService } from '../../../services/opt-in/opt-in.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { OutsideHtmlDirective } from '../../../shell/outside-html/outside-html.directive';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { popUpAnswer } from '../pop-up-answer';
import { AdvantagesComponent } from './advantages.component';
import { ConsentForm } from './consent-form';
import { ConsentRowsComponent } from './consent-rows.component';

/** The pop-up that asks for the consent to advertising by e-mail and SMS. */
@Component({
  selector: 'app-opt-in-sms-mail',
  imports: [
    AdvantagesComponent,
    ConsentRowsComponent,
    ErrorCardComponent,
    EscapeHtmlPipe,
    OutsideHtmlDirective,
    SheetComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'opt-in-sms-mail.modal.html',
  styleUrls: ['../../../shell/sheet/sheet.css', 'wording.css'],
})
export class OptInSmsMailModal {
  private readonly optInService = inject(OptInService);
  private readonly submitNba = popUpAnswer('Consent');
  protected readonly form = new ConsentForm({
    channels: ['EMAIL', 'SMS'],
    inputChannel: 'Reri Nuvra App Pop-Up',
    texts: () => this.optInService.getNewOptInConfig(undefined, true),
    saved: () => this.submitNba(NbaAnswer.YES),
  });

  protected decline(): void {
    if (this.form.ready() && !this.form.busy()) void this.submitNba(NbaAnswer.NO);
  }
}
