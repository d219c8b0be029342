/*
 * Collects a place, a street and a message and sends them as one translated text. Typing runs
 * through the two input handlers into `address`, whose chosen values decide whether a field counts
 * as missing. On submit the address values and the message fill the placeholders of the form text,
 * and `correction` sends the result.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { UrlProvider } from '../../../../services/config-providers/url.provider';
import { injectTexts } from '../../../../services/general/texts';
import { AddressFields } from '../../../../shell/form/address-fields';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { SharedComponentsModule } from '../../../../shell/shared-components.module';
import { Correction } from '../correction';
import { FormEndComponent } from '../form-end.component';

/** Takes the right billing address. A move is reported on the web. */
@Component({
  selector: 'app-address-edit',
  imports: [FormEndComponent, IonContent, SharedComponentsModule, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'address-edit.page.html',
})
export class AddressEditPage {
  private readonly text = injectTexts();
  private readonly urlProvider = inject(UrlProvider);
  protected readonly nuvraMoveURL = computed(() => this.urlProvider.getUrlForKey('MOVE'));
  protected readonly correction = new Correction(
    'Failed to submit contact form for invoice correction address change.',
  );
  protected readonly addressCategory = signal('move');
  protected readonly address = new AddressFields();
  private readonly placeTouched = signal(false);
  private readonly streetTouched = signal(false);
  /**
   * Needs both a touch and no choice: an untouched form shows no fault, while a place given up
   * later counts as missing again.
   */
  protected readonly placeMissing = computed(() => this.placeTouched() && !this.address.place.chosen());
  protected readonly streetMissing = computed(() => this.streetTouched() && !this.address.street.chosen());
  protected readonly textInputValue = signal('');

  /** A chosen place can't be edited, only given up. Typing a suggestion out in full chooses it. */
  protected async handleCityInput(text: string): Promise<void> {
    const { place, street } = this.address;
    this.placeTouched.set(true);
    // The street goes before the wait, so none from the former place stands beside a new one that
    // is still being looked up.
    street.clear();
    // With a place chosen, whatever was typed is replaced by an empty text, so a single changed
    // letter gives up the whole place.
    await this.address.typePlace(place.chosen() ? '' : text);
    // Compared with the field's text after the wait, not with `text`, as more may have been typed
    // meanwhile.
    const typedOut = place.rows().find(({ label }) => label === place.text());
    if (typedOut) this.address.handleCitySelection(typedOut);
  }

  protected async handleStreetInputValues(text: string): Promise<void> {
    const { street } = this.address;
    this.streetTouched.set(true);
    await this.address.typeStreet(text);
    if (street.rows().includes(street.text())) street.choose(street.text());
  }

  protected submitChangeOfAddress(): Promise<void> {
    const values = { ...this.address.addressInputValues(), comments: this.textInputValue() };
    return this.correction.submit(this.text('INBOX.INVOICE_EDIT.ADDRESS_EDIT.FORM', values));
  }
}
