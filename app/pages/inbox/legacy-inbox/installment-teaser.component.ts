/*
 * Joins two streams of `InstallmentPlanService`, whether a plan can be had and whether one runs,
 * into a single teaser with its texts and the wizard step its button opens. An available offer
 * comes before an active plan. With neither, a skeleton stands while one of the two is pending,
 * and nothing after that. The component starts no request itself; `LegacyInboxPage.fetchInbox`
 * does.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { InstallmentPlanStep } from '../../../services/contract-data/installment-plan';
import { InstallmentPlanService } from '../../../services/contract-data/installment.service';

/**
 * `texts` is a prefix: the template appends `.TITLE`, `.DESCRIPTION` and `.BUTTON`, so both
 * prefixes need all three keys.
 */
const offer = { texts: 'INBOX.INSTALLMENT_PLAN.POSSIBLE', currentStep: InstallmentPlanStep.RATE };
const runningPlan = { texts: 'INBOX.INSTALLMENT_PLAN.AVAILABLE', currentStep: InstallmentPlanStep.PLAN };

/** Offers to pay by instalments, or leads to the plan that runs. */
@Component({
  selector: 'app-installment-teaser',
  imports: [IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (teaser(); as teaser) {
      <div class="below-invoice stack">
        <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="teaser.texts + '.TITLE' | translate" />
        <p>{{ teaser.texts + '.DESCRIPTION' | translate }}</p>
        <nuvra-ui-button
          full-width-on-mobile
          [text]="teaser.texts + '.BUTTON' | translate"
          (click)="openWizard(teaser.currentStep)"
        />
        @for (link of links; track link.target) {
          <nuvra-ui-link
            force-hover-style
            hide-icon
            [text]="link.text | translate"
            (click)="nav.navigateForward(link.target)"
          />
        }
      </div>
    } @else if (availability().status === 'PENDING' || plan().status === 'PENDING') {
      <ion-skeleton-text [animated]="true" />
    }
  `,
  styleUrl: '../invoices/below-invoice.css',
  styles: `
    nuvra-ui-button {
      justify-self: stretch;
    }

    ion-skeleton-text {
      width: 200px;
      height: 10px;
      margin-top: var(--nuvra-padding);
    }
  `,
})
export class InstallmentTeaserComponent {
  private readonly installmentPlanService = inject(InstallmentPlanService);
  protected readonly nav = inject(NavController);
  /**
   * With `requireSync` Angular throws unless the stream emits on subscribing, so the signal never
   * holds undefined for want of a first value.
   */
  protected readonly availability = toSignal(this.installmentPlanService.legacyInstallmentPlanAvailabilityObs, {
    requireSync: true,
  });
  protected readonly plan = toSignal(this.installmentPlanService.legacyInstallmentObs, { requireSync: true });
  protected readonly teaser = computed(() => {
    // An active plan can show while the availability has no data yet, and gives way if an offer
    // then arrives.
    if (this.availability().data?.isAvailable) return offer;
    return this.plan().data?.status === 'ACTIVE' ? runningPlan : undefined;
  });
  protected readonly links = [
    { text: 'INBOX.ADJUST_PAYMENT.TITLE', target: '/tabs/menu/bank-details' },
    { text: 'INBOX.ADJUST_AMOUNT.TITLE', target: '/tabs/prepayments/legacy' },
  ];

  protected openWizard(currentStep: InstallmentPlanStep): void {
    // The step travels in the navigation state, not in the address.
    void this.nav.navigateForward('/tabs/inbox/legacy/legacy-installment-plan', { state: { currentStep } });
  }
}
