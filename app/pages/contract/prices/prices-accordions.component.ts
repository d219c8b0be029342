/*
 * Turns a contract and one of its price lists into the values that the template shows. All of
 * these are computed signals, so a new contract or list reaches the panes, the date and the notes
 * without a further call. The one state kept here is the switch for more prices, which feeds back
 * into the panes.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { BaseContract } from '../../../services/contract/contract';
import type { PriceDetails } from '../../../services/contract/prices';
import { germanDay } from '../../../services/general/dates';
import { injectTexts } from '../../../services/general/texts';
import { hasTiers, legacyPanes, meterNote } from './legacy-prices';
import { PricePanesComponent } from './price-panes.component';

/** A price list of the older backend, with its small print. */
@Component({
  selector: 'nuvra-prices-accordions',
  imports: [PricePanesComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'prices-accordions.component.html',
  styleUrl: 'prices.css',
})
export class PricesAccordionsComponent {
  private readonly text = injectTexts();
  /** No other backend has such lists. */
  readonly contractType = input<'Legacy' | ''>('');
  readonly baseContract = input.required<BaseContract>();
  /** The contract's present list, or its coming one. */
  readonly prices = input.required<PriceDetails>();

  protected readonly showMorePrices = signal(false);
  /**
   * Depends on the contract and not on the list shown, so the answer is the same for its present
   * and its coming list.
   */
  protected readonly displayShowMorePricesButton = computed(() => hasTiers(this.baseContract()));
  protected readonly panes = computed(() => legacyPanes(this.prices(), this.showMorePrices(), this.text));
  protected readonly priceDate = computed(() => germanDay(this.prices().priceLevelAsOf));
  protected readonly meterNote = computed(() => meterNote(this.baseContract(), this.prices()));
  /** Nothing unless all of the sentence is known. */
  protected readonly validity = computed(() => {
    // A tax rate, postal code or city that is missing, empty or 0 makes the whole result
    // undefined, so no half-filled sentence can appear.
    const { postalCode: validForZipCode, city: validForCity } = this.baseContract().deliveryPoint;
    const { mwst } = this.prices();
    return mwst && validForZipCode && validForCity ? { mwst, validForZipCode, validForCity } : undefined;
  });
}
