import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { UrlProvider } from '../../../../services/config-providers/url.provider';
import { injectTexts } from '../../../../services/general/texts';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { SharedComponentsModule } from '../../../../shell/shared-components.module';
import { Correction } from '../correction';
import { FormEndComponent } from '../form-end.component';
import { AddressFields } from './address-fields';

/** Takes the right billing address. A move is reported on the web. */
@Component({
  selector: 'app-address-edit',
  imports: [FormEndComponent, IonContent, SharedComponentsModule, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'address-edit.page.html',
})
export class AddressEditPage {
  private readonly text = injectTexts();
  protected readonly nuvraMoveURL = inject(UrlProvider).getUrlForKey('MOVE');
  protected readonly correction = new Correction(
    'Failed to submit contact form for invoice correction address change.',
  );
  protected readonly addressCategory = signal('move');
  protected readonly address = new AddressFields();
  protected readonly textInputValue = signal('');

  protected submitChangeOfAddress(): Promise<void> {
    const values = { ...this.address.addressInputValues(), comments: this.textInputValue() };
    return this.correction.submit(this.text('INBOX.INVOICE_EDIT.ADDRESS_EDIT.FORM', values));
  }
}
