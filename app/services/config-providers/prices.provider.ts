import { inject, Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import { RemoteConfigService } from '../firebase/remote-config.service';

/** Where prices are switched off, their text takes their place. The texts are markup. */
export interface PriceDisplayOptions {
  /** Newer platform: products whose present prices are not shown. */
  productsWithHiddenPrices?: string[];
  showAllPrices?: boolean;
  allPricesText?: string;
  showCurrentPrices?: boolean;
  currentPricesText?: string;
  showFuturePrices?: boolean;
  futurePricesText?: string;
}

export interface PricesOptions {
  /** How many days ahead new prices are announced. */
  priceChangePeriods?: Partial<Record<AccountType, number>>;
  displayOptions?: Partial<Record<AccountType, PriceDisplayOptions>>;
}

const builtInOptions: PricesOptions = {
  priceChangePeriods: { NX: 42, Legacy: 42 },
  displayOptions: {
    NX: {
      productsWithHiddenPrices: ['Nuvra Grundversorgung Strom', 'Nuvra Grundversorgung Strom HT/NT'],
      showAllPrices: false,
      allPricesText:
        '<b>Wir arbeiten an der Darstellung</b><br/><br/>Leider können wir Ihnen hier aktuell Ihre Preise aus technischen Gründen nicht anzeigen. Hierfür bitten wir Sie um Entschuldigung.<br/><br/>Ihre aktuellen Preise entnehmen Sie gern Ihrer letzten Preisinformation wie z.B. Vertragsbestätigung, Produktwechsel Bestätigung oder Preisanpassungsschreiben.',
    },
    Legacy: { showAllPrices: false },
  },
};

/** Which prices the customers are shown. A remote record replaces the built-in one as a whole. */
@Injectable({ providedIn: 'root' })
export class PricesProvider {
  private readonly firebaseService = inject(RemoteConfigService);

  getPricesOptionsFromRemoteConfig(): Promise<PricesOptions> {
    return this.firebaseService.getFirebaseValue('myContractsPrices', builtInOptions);
  }
}
