/*
 * Prepares the tariffs of the newer platform for the template, as dates, price panes, meter panes
 * and notes. The remote configuration takes part in choosing the relevant tariffs, and helpers
 * outside the class format each one. Loading is left to the parent, which passes the tariffs with
 * their status in and is told through an output when the customer wants a retry.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import type { BaseContract } from '../../../services/contract/contract';
import type { NxTariff, PriceDetails } from '../../../services/contract/prices';
import type { LoadState } from '../../../services/general/cached-load';
import { germanDay } from '../../../services/general/dates';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { InformationBoxComponent } from '../../../shell/information-box/information-box.component';
import { injectTexts } from '../../../services/general/texts';
import { priceOptions } from './price-options';
import { PricePanesComponent } from './price-panes.component';
import { meterPanes, pricePanes, tariffNotes } from './tariff-block';
import { getTariff } from './tariff-rules';

/** The tariff in force on the newer platform and those that are announced, each with its small print. */
@Component({
  selector: 'nuvra-prices-accordions-zrb',
  imports: [ErrorCardComponent, InformationBoxComponent, IonSkeletonText, PricePanesComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'prices-accordions-zrb.component.html',
  styleUrl: 'prices.css',
})
export class PricesAccordionsZrbComponent {
  private readonly text = injectTexts();
  readonly tariffs = input.required<NxTariff[]>();
  /** Of the tariffs' load. */
  readonly status = input.required<LoadState<unknown>['status']>();
  readonly baseContract = input.required<BaseContract>();
  /** Only tells the kind of meter. */
  readonly prices = input<PriceDetails>();
  /** The customer wants another try after a failure. */
  readonly reload = output();

  /**
   * Follows the tariffs, so new ones lead to a new look at the configuration. `toObservable` reads
   * the input in an effect and not right here, where a required input has no value yet and reading
   * it would throw.
   */
  private readonly remoteConfigForPrices = priceOptions(this.tariffs);
  /**
   * Empty until the configuration has answered, even if the tariffs are there already, so an empty
   * list alone does not mean that there is no tariff. A change of contract or meter type also
   * builds the entries again, because the notes depend on both.
   */
  protected readonly relevantTariffs = computed(() => {
    const options = this.remoteConfigForPrices();
    return (options ? getTariff(this.tariffs(), options) : []).map((tariff) => ({
      date: germanDay(tariff.activeFrom),
      prices: pricePanes(tariff, this.text),
      meters: meterPanes(tariff, this.text),
      notes: tariffNotes(tariff, this.baseContract(), this.prices()?.meterType, this.text),
    }));
  });
  /**
   * Stands in for the coming prices when they are not to be shown. Undefined can mean that they
   * are shown, that no text is set or that the configuration is still awaited.
   */
  protected readonly futurePricesText = computed(() => {
    const display = this.remoteConfigForPrices()?.displayOptions?.NX;
    return display?.showFuturePrices ? undefined : display?.futurePricesText;
  });
}
