import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { backendSegment, streamOf } from '../../../services/contract/contract-account';
import { germanAmount } from '../../../services/general/numbers';
import { PrepaymentsFormatService } from '../../../services/prepayments/prepayments-format.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardComponent } from '../../../shell/card/card.component';
import { injectBackend } from '../dashboard-backend';
import { TileComponent } from './tile.component';

/** The deductions, opened at the next one due. A tap leads to it on the prepayments page. */
@Component({
  selector: 'app-payment-tile',
  imports: [CardComponent, CardSliderComponent, TileComponent],
  template: `
    <app-tile key="PAYMENT" [withLink]="prepayments().length > 0" (showAll)="navigatePrepayments(0)">
      <nuvra-card-slider
        type="PAYMENT"
        [status]="state().status"
        [length]="prepayments().length"
        [deliveryStatus]="deliveryStatus()"
        [prepayments]="rawPrepayments()"
      >
        @for (deduction of prepayments(); track $index) {
          <nuvra-card
            class="swiper-slide"
            [index]="$index + 1"
            [items]="$count"
            [header]="deduction.dueDate"
            [title]="germanAmount(deduction.amount, deduction.currency)"
            [subTitle]="deduction.status"
            [subTitleColor]="deduction.subTitleColor"
            (click)="navigatePrepayments($index)"
          />
        }
      </nuvra-card-slider>
    </app-tile>
  `,
})
export class PaymentTileComponent {
  private readonly type = injectBackend();
  private readonly prepaymentsFormatService = inject(PrepaymentsFormatService);
  private readonly nav = inject(NavController);
  readonly deliveryStatus = input<string>();
  protected readonly state = toSignal(streamOf(inject(PrepaymentsService), this.type), { requireSync: true });
  /** A refused change is published as a failure with the plans as they were. */
  protected readonly rawPrepayments = computed(() => (this.state().status === 'SUCCESS' ? this.state().data : []));
  protected readonly prepayments = computed(() =>
    this.type === 'NX'
      ? this.prepaymentsFormatService.createPrepaymentsDashboardModelNX(this.rawPrepayments())
      : this.prepaymentsFormatService.createPrepaymentsDashboardModelLegacy(this.rawPrepayments()),
  );
  protected readonly germanAmount = germanAmount;

  protected navigatePrepayments(expandAccordion: number): void {
    void this.nav.navigateRoot(`/tabs/prepayments/${backendSegment(this.type)}`, { state: { expandAccordion } });
  }
}
