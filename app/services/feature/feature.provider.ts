import { inject, Injectable, signal } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { defaultFeatures, type FeatureFlags } from './feature-flags';

const source = '[src:app:services:feature:feature.provider]:';

/** Which screens and flows are switched on. A remote record replaces the flags as a whole. */
@Injectable({ providedIn: 'root' })
export class FeatureProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly log = inject(LoggingService);
  readonly FIREBASE_FEATURE_FLAG_KEY = 'featureFlags';
  private readonly record = signal<Partial<FeatureFlags>>(defaultFeatures);

  /** A screen that reads it follows a change. */
  get features(): Partial<FeatureFlags> {
    return this.record();
  }

  getFeature(key: keyof FeatureFlags): boolean | undefined {
    const feature = this.features[key];
    if (feature === undefined) this.log.error(source, `No feature with ${key} key found.`);
    return feature;
  }

  async fetchRemoteFeatures(): Promise<void> {
    this.record.set(await this.firebaseService.getFirebaseValue(this.FIREBASE_FEATURE_FLAG_KEY, this.features));
  }
}
