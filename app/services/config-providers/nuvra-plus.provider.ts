import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';
import type { BonusOption } from '../nuvra-plus/bundle';
import { EnvironmentProvider } from './environment.provider';

/** The sheet that explains a row. Titles and descriptions in this file are text keys. */
export interface BundleInfoModal {
  /** Not shown. */
  name: string;
  title: string;
  description: string;
  /** A key of the URL table. */
  link?: string;
}

export interface BonusOptionInfo {
  option: BonusOption['type'];
  title: string;
  modal: BundleInfoModal;
}

export interface Advantage {
  title: string;
  modal: BundleInfoModal;
  customerType: 'BOTH' | 'NX' | 'LEGACY';
}

export interface BundleContent {
  bonusoptions?: BonusOptionInfo[];
  advantages?: Advantage[];
}

const sheet = (name: string, title: string, description: string): BundleInfoModal => ({
  name,
  title: `NUVRAPLUS.${title}`,
  description: `NUVRAPLUS.${description}`,
});

const builtInContent: BundleContent = {
  advantages: [
    { title: 'NUVRAPLUS.SAVE_UP', modal: sheet('save_up', 'SAVE_UP', 'INFO_SAVE_UP'), customerType: 'BOTH' },
    { title: 'NUVRAPLUS.OEKO', modal: sheet('oeko_upgrade', 'OEKO_OPTION', 'INFO_OEKO'), customerType: 'BOTH' },
    { title: 'NUVRAPLUS.COUPONS', modal: sheet('offers', 'COUPONS', 'INFO_COUPONS'), customerType: 'BOTH' },
  ],
  bonusoptions: [
    {
      option: 'BUENDEL_BONUS',
      title: 'NUVRAPLUS.BUENDEL_BONUS',
      modal: sheet('discount', 'BUENDEL_BONUS', 'INFO_BUENDEL_BONUS'),
    },
    {
      option: 'KOSTEN_BREMSE',
      title: 'NUVRAPLUS.COST_BRAKE',
      modal: sheet('cost_brake', 'COST_BRAKE', 'INFO_COST_BRAKE'),
    },
    {
      option: 'OEKO_KOSTENLOS',
      title: 'NUVRAPLUS.OEKO_OPTION',
      modal: sheet('oeko_upgrade', 'OEKO_OPTION', 'INFO_OEKO_OPTION'),
    },
  ],
};

/** What the bundle programme says about itself. Remote content replaces the built-in one as a whole. */
@Injectable({ providedIn: 'root' })
export class NuvraPlusProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly environmentProvider = inject(EnvironmentProvider);

  getBundleContent(): Promise<BundleContent> {
    return this.firebaseService.getFirebaseValue('bundleContent', builtInContent);
  }

  async getNuvraPlusAdvantages(): Promise<Advantage[]> {
    return (await this.getBundleContent()).advantages ?? [];
  }

  async getNuvraPlusBenefits(): Promise<BonusOptionInfo[]> {
    return (await this.getBundleContent()).bonusoptions ?? [];
  }

  /** The page for those who are invited; the contract's encrypted id is appended. */
  getBundleURL(): Promise<string> {
    return this.firebaseService.getFirebaseValue('bundleURL', this.environmentProvider.environment.buendleURL);
  }
}
