import { inject, Injectable } from '@angular/core';
import { builtIn } from '../../environments';
import type { EnvironmentRecord } from '../../environments/environment';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { isRecord } from '../general/usable-data';

/** The environment's record in force: the built-in one until remote configuration has another for this environment. */
@Injectable({ providedIn: 'root' })
export class EnvironmentProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly log = inject(LoggingService);
  /** Read it at each use: it can be replaced at any time. */
  environment: EnvironmentRecord = builtIn.record;
  private settle!: () => void;
  /** Settled once the remote answer is in force, or has failed. */
  environmentReady = new Promise<void>((settle) => (this.settle = settle));

  setEnvironmentFromRemoteConfig(): void {
    this.environmentReady = this.replace().then(this.settle);
  }

  private async replace(): Promise<void> {
    try {
      const records =
        await this.firebaseService.getFirebaseValue<Record<string, EnvironmentRecord>>('environmentVariables');
      const record = isRecord(records) ? records[builtIn.record.env] : undefined;
      this.environment = isRecord(record) ? record : builtIn.record;
    } catch (error) {
      this.log.error('Failed to set environment variables from remote config', error);
      this.environment = builtIn.record;
    }
  }
}
