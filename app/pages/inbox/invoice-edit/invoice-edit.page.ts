/*
 * Lets the customer pick one of three kinds of mistake and leads on to the form for it. The radio
 * group writes its value into `editCategory`, which is handed back to the group as its selection
 * and read again when the button is clicked. Nothing is sent from here.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { SharedComponentsModule } from '../../../shell/shared-components.module';

/** Asks what is wrong on the latest invoice. */
@Component({
  selector: 'app-incoice-edit',
  imports: [IonContent, SharedComponentsModule, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-content>
      <div class="page">
        <nuvra-back-button link="/tabs/inbox/nx" />
        <nuvra-information-banner />
        <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'INBOX.INVOICE_EDIT.TITLE' | translate" />
        <p>{{ 'INBOX.INVOICE_EDIT.DESCRIPTION' | translate }}</p>
        <nuvra-ui-radio-button-group
          scheme="turquoise"
          [attr.aria-label]="'INBOX.INVOICE_EDIT.TITLE' | translate"
          [value]="editCategory()"
          (typed)="updateInvoiceEditCategory($event)"
        >
          <nuvra-ui-radio-button value="name" [label]="'INBOX.INVOICE_EDIT.NAME_EDIT.TITLE' | translate" />
          <nuvra-ui-radio-button value="address" [label]="'INBOX.INVOICE_EDIT.ADDRESS_EDIT.TITLE' | translate" />
          <nuvra-ui-radio-button value="meter" [label]="'INBOX.INVOICE_EDIT.METER_EDIT.TITLE' | translate" />
        </nuvra-ui-radio-button-group>
      </div>
    </ion-content>
    <div class="page next">
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'global.NEXT' | translate"
        (click)="submitInvoiceEditCategory(editCategory())"
      />
    </div>
  `,
  styles: `
    .next {
      box-sizing: border-box;
      width: 100%;
      padding-block: var(--nuvra-padding);
    }
  `,
})
export class InvoiceEditPage {
  private readonly nav = inject(NavController);
  /**
   * Preset, so the button has a form to lead to even if the customer touches no radio button. The
   * value must be that of one of the radio buttons.
   */
  protected readonly editCategory = signal('name');

  protected updateInvoiceEditCategory(category: string): void {
    this.editCategory.set(category);
  }

  protected submitInvoiceEditCategory(category: string): void {
    // The radio value becomes part of the path: `meter` leads to
    // `/tabs/inbox/nx/invoice-edit/meter-edit`. A new radio button therefore needs a route whose
    // path is its value followed by `-edit`. The promise is dropped on purpose with `void`, as
    // nothing here waits for the navigation.
    void this.nav.navigateForward(`/tabs/inbox/nx/invoice-edit/${category}-edit`);
  }
}
