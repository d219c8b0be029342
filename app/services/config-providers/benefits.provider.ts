import { inject, Injectable } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';

const localNewCustomerDate = '2023-01-01';

/** Who may use the partners' offers. */
@Injectable({ providedIn: 'root' })
export class BenefitsProvider {
  private readonly firebaseService = inject(RemoteConfigService);

  /** Whoever is supplied from this day on is a new customer. */
  getNewCustomerDate(): Promise<string> {
    return this.firebaseService.getFirebaseValue('newCustomerDate', localNewCustomerDate);
  }
}
