import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { OptInService } from '../../../services/opt-in/opt-in.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { pageAccount } from '../../../shell/page/page-account';
import { TappableDirective } from '../../../shell/tappable/tappable.directive';
import { overallStatus } from '../opt-in/consent-rules';
import { ItemComponent } from './item.component';

/** Whether the customer gets offers, and the way to change that. */
@Component({
  selector: 'opt-in',
  imports: [ErrorCardComponent, IonSkeletonText, ItemComponent, TappableDirective, TranslatePipe],
  template: `
    @if (featureProvider.features.showOptIn) {
      @switch (consents().status) {
        @case ('PENDING') {
          <ion-skeleton-text animated />
        }
        @case ('SUCCESS') {
          <nuvra-item
            startIcon="notification_bell"
            endIcon="chevron_small_right"
            endIconColor="red"
            [tappable]="true"
            [label]="'OPT_IN.TITLE' | translate"
            [secondaryLabel]="'OPT_IN.STATUS.' + status() | translate"
            [secondaryLabelColor]="status() === 'INACTIVE' ? 'darkgrey' : 'turquoise'"
            (click)="navigateToOptInView()"
          />
        }
        @case ('FAILED') {
          <app-error-card (reload)="account.reload()" />
        }
      }
    }
  `,
  styles: `
    :host(:empty) {
      display: none;
    }

    ion-skeleton-text {
      height: 74px;
      margin: 0;
    }
  `,
})
export class OptInComponent {
  private readonly optInService = inject(OptInService);
  private readonly nav = inject(NavController);
  protected readonly account = pageAccount({
    load: ({ links }) => this.optInService.getOptInConsents(true, links),
  });
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly consents = toSignal(this.optInService.optInConsentObs, { requireSync: true });
  protected readonly status = computed(() => overallStatus(this.consents().data));

  protected navigateToOptInView(): Promise<boolean> {
    return this.nav.navigateForward('/tabs/menu/profile/nx/opt-in');
  }
}
