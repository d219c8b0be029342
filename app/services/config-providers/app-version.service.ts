import { inject, Injectable } from '@angular/core';
import { compareVersions } from 'compare-versions';
import { versionName } from '../../version';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';

/** Whether this version may still be used. */
@Injectable({ providedIn: 'root' })
export class AppVersionService {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly log = inject(LoggingService);

  /** A version with one dot arrives as a number. */
  getMinAppVersion(): Promise<string | number | undefined> {
    return this.firebaseService.getFirebaseValue<string | number>('minAppVersion');
  }

  /** A minimum that can't be read locks nobody out. */
  async checkMinAppVersion(): Promise<boolean> {
    const minimum = await this.getMinAppVersion();
    try {
      return !minimum || compareVersions(versionName, `${minimum}`) >= 0;
    } catch (error) {
      this.log.error('Fehler beim Fetchen der min. App Version aus der Remote Config.', error);
      return true;
    }
  }
}
