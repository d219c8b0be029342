import { inject, Injectable, signal } from '@angular/core';
import { localNuvraSupportConfig, type SupportConfig } from '../config-providers/support-config';
import { RemoteConfigService } from '../firebase/remote-config.service';

/** How the error sheets name the customer service. */
@Injectable({ providedIn: 'root' })
export class ErrorModalProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  readonly localNuvraSupportConfig = localNuvraSupportConfig;
  /** In force; an open sheet follows a change. */
  readonly nuvraSupportConfig = signal(localNuvraSupportConfig);

  getNuvraSupportConfig(): Promise<SupportConfig> {
    return this.firebaseService.getFirebaseValue('supportConfig', this.localNuvraSupportConfig);
  }
}
