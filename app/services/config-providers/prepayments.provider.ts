/*
 * Works out whether changing the prepayment is offered for a backend and its energy types, and
 * publishes the result through a subject. The configuration should be loaded before the check,
 * because a later change to it does not repeat the check. Until the first check the subject holds
 * true, although the initial configuration would give false.
 */
import { inject, Injectable, signal } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { RemoteConfigService } from '../firebase/remote-config.service';

type BackendName = 'NX' | 'Legacy';

/** Energy types as the accounts list them, "ALL" or "NONE". */
type BillingPlanConfig = Partial<Record<BackendName, { showForEnergyTypes?: string[] }>>;

/** Who may change the prepayment, and how soon a change applies. */
@Injectable({ providedIn: 'root' })
export class PrepaymentsProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  readonly billingPlanConfig = signal<BillingPlanConfig>({
    NX: { showForEnergyTypes: ['NONE'] },
    Legacy: { showForEnergyTypes: ['NONE'] },
  });
  readonly validFromDateRange = 14;
  readonly showAdjustPrepaymentSubject = new BehaviorSubject(true);

  async getBillingPlanConfigFromRemoteConfig(): Promise<void> {
    const { billingPlanConfig, firebaseService } = this;
    billingPlanConfig.set(await firebaseService.getFirebaseValue('billingPlanConfig', billingPlanConfig()));
  }

  /** Days from today. */
  getValidFromDateRangeFromRemoteConfig(): Promise<number> {
    return this.firebaseService.getFirebaseValue('validFromDateRange', this.validFromDateRange);
  }

  checkIfAdjustPrepaymentShouldBeShown(energyTypes: string | string[], backendType: BackendName | undefined): void {
    // A single energy type is wrapped into a list and a list stays as it is. Without a backend the
    // answer is false.
    this.showAdjustPrepaymentSubject.next(backendType !== undefined && this.isShown([energyTypes].flat(), backendType));
  }

  private isShown(energyTypes: string[], backendType: BackendName): boolean {
    // NONE wins even beside ALL. A backend without an entry, or with an empty list, is shown for
    // every type. Otherwise one match is enough: ['A', 'B'] configured and ['B', 'C'] supplied
    // gives true.
    const shown = this.billingPlanConfig()[backendType]?.showForEnergyTypes ?? [];
    if (shown.includes('NONE')) return false;
    return shown.length === 0 || shown.includes('ALL') || energyTypes.some((type) => shown.includes(type));
  }
}
