import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';

/** What the partner's page may be told; `campaign` is the number of the account. */
export type ThgParameter = 'lastname' | 'firstname' | 'campaign' | 'email';

export interface ThgConfig {
  /** The premium needs delivery online. */
  checkOko?: boolean;
  /** It needs an account to be paid to. */
  checkBankdata?: boolean;
  passParamaters: Partial<Record<ThgParameter, boolean>>;
  imageSrc?: string;
  /** A text key, as the description and the texts of the list. */
  title?: string;
  description?: string;
  list?: { icon: string; text: string }[];
}

const builtInConfig: ThgConfig = {
  checkOko: true,
  checkBankdata: true,
  passParamaters: { lastname: true, firstname: true, campaign: true, email: true },
  imageSrc: '../assets/images/deal-slider/thg.png',
  title: 'THG.TITLE',
  description: 'THG.DESCRIPTION',
  list: [
    { icon: 'car_electric', text: 'THG.LIST.TEXT1' },
    { icon: 'save_2', text: 'THG.LIST.TEXT2' },
    { icon: 'gift', text: 'THG.LIST.TEXT3' },
  ],
};

/** What the premium for the greenhouse-gas quota needs, and how it is presented. */
@Injectable({ providedIn: 'root' })
export class ThgProvider {
  private readonly firebaseService = inject(RemoteConfigService);

  /** A remote record replaces the built-in one. If it names no parameters, the partner gets those it can't do without. */
  async getThgConfigFromRemoteConfig(): Promise<ThgConfig> {
    const config = await this.firebaseService.getFirebaseValue<Partial<ThgConfig>>('thg', builtInConfig);
    return { ...config, passParamaters: config.passParamaters ?? { campaign: true, email: true } };
  }
}
