/*
 * Gathers what the template needs to show a contract's prices: display options, tariffs,
 * consumption and the coming price list. Tariffs and consumption are only read from the services'
 * streams; apart from a retry for the tariffs, nothing is requested from here. The display options
 * come from the remote configuration and can arrive later than the contract, so each value
 * computed from them has a fallback for that time.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import type { BaseContract } from '../../../services/contract/contract';
import type { AccountType } from '../../../services/contract/contract-account';
import { TariffService } from '../../../services/contract/tariff.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { germanDay } from '../../../services/general/dates';
import { germanNumber } from '../../../services/general/numbers';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { InformationBoxComponent } from '../../../shell/information-box/information-box.component';
import { pageAccount } from '../../../shell/page/page-account';
import { statusFor } from '../../../shell/page/status-for';
import { checkIfFuturePricesShouldBeShown } from './legacy-prices';
import { priceOptions } from './price-options';
import { PricesAccordionsZrbComponent } from './prices-accordions-zrb.component';
import { PricesAccordionsComponent } from './prices-accordions.component';

/** The present and coming prices of a contract, as far as the supplier shows them; else what it says in their place. */
@Component({
  selector: 'app-price-block',
  imports: [
    FormEntryComponent,
    InformationBoxComponent,
    IonSkeletonText,
    PricesAccordionsComponent,
    PricesAccordionsZrbComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'price-block.component.html',
  styleUrl: 'prices.css',
})
export class PriceBlockComponent {
  private readonly featureProvider = inject(FeatureProvider);
  private readonly tariffService = inject(TariffService);
  /**
   * Without a load callback this gives access to the selected account only; its links and its
   * reload are what is used.
   */
  private readonly account = pageAccount();
  readonly contractType = input.required<AccountType>();
  readonly contract = input.required<BaseContract>();

  private readonly remoteConfigForPrices = priceOptions(this.contract);
  /**
   * Until the options arrive, or if they have none for this type, the empty object makes each
   * single option undefined instead of causing an error.
   */
  protected readonly display = computed(
    () => this.remoteConfigForPrices()?.displayOptions?.[this.contractType()] ?? {},
  );
  protected readonly nxTariff = toSignal(this.tariffService.nx, { requireSync: true });
  protected readonly tariffStatus = computed(() => statusFor(this.nxTariff(), this.account.links(), 'tariffs'));
  protected readonly consumptions = toSignal(inject(ConsumptionService).nx, { requireSync: true });

  /**
   * One match is enough to hide the prices of all tariffs: with products A and B and a hidden list
   * of only B, this is true. Without tariffs or without a list it is false.
   */
  protected readonly hideZrbPrices = computed(() =>
    this.nxTariff().data.some(({ product }) => this.display().productsWithHiddenPrices?.includes(product)),
  );

  protected readonly consumptionPrognosis = computed(() => {
    if (!this.featureProvider.features.showConsumptionPrognosisNX) return undefined;
    // The pattern covers the whole word in any case, so "YEARLY" counts and "half-yearly" does
    // not.
    const years = this.consumptions().data.filter(({ cyclus }) => /^(prognosis|yearly)$/i.test(cyclus));
    // Of several matching entries the last in the list wins; they are not sorted by date here.
    const kWh = years.at(-1)?.consumption;
    // A missing figure and the number 0 both count as no prognosis.
    return kWh ? germanNumber(kWh) : undefined;
  });

  /**
   * An empty object stands for no coming prices. `Object.keys` throws on null or undefined, so the
   * contract must always bring an object.
   */
  protected readonly hasFuturePrices = computed(() => Object.keys(this.contract().futurePriceDetails).length > 0);
  /**
   * With a period of 30 days, a list that starts in 42 days stays hidden, since 42 is more than
   * 30. Without a configured period 0 applies, which leaves out lists that start on a later day.
   * The date is taken when the value is computed and is not renewed by time passing alone.
   */
  protected readonly shouldShowFuturePricesBasedOnDate = computed(() =>
    checkIfFuturePricesShouldBeShown(
      this.contract().futurePriceDetails,
      this.remoteConfigForPrices()?.priceChangePeriods?.Legacy ?? 0,
    ),
  );
  protected readonly validFrom = computed(() => germanDay(this.contract().futurePriceDetails.validFrom));

  /**
   * Repeats the tariffs only; contract and consumption stay as they are.
   */
  protected reloadTariff(): void {
    this.account.reload(({ links }) => this.tariffService.getNx(true, links));
  }
}
