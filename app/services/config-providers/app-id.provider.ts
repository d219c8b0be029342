import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';

/** Remote ones may come as numbers. */
type AppId = string | number;

interface AppIds {
  /** The older backend's customer app. */
  germanSalesAppId: AppId;
  /** The newer platform's. */
  nxAppId: AppId;
}

/** The supplier's ids of the applications on which a customer may live. */
@Injectable({ providedIn: 'root' })
export class AppIdProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  appIds: AppIds = { germanSalesAppId: '1006', nxAppId: '1002' };
  appIdsForLookup: AppId[] = ['1006', '1002'];
  /** Those on which the last look-up found the customer. */
  userTypes: string[] = [];

  getId(name: keyof AppIds): string {
    return String(this.appIds[name] ?? '');
  }

  getLookupIds(): AppId[] {
    return this.appIdsForLookup;
  }

  async getAppIdsFromFirebaseRemoteConfig(): Promise<void> {
    this.appIds = await this.firebaseService.getFirebaseValue('appIds', this.appIds);
    this.appIdsForLookup = await this.firebaseService.getFirebaseValue('appIdsForLookup', this.appIdsForLookup);
  }
}
