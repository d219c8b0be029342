/*
 * Shows the deductions of the dashboard's backend as cards and passes the unformatted plans to the
 * slider beside them. The data runs from the loaded state through a filter on its status into the
 * formatter that fits the backend. The slider still gets the unfiltered status, so a failure
 * reaches it although the list is empty by then. The heading link and the cards share one
 * navigation method, which takes the position in the formatted list.
 */
import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { backendSegment } from '../../../services/contract/contract-account';
import { germanAmount } from '../../../services/general/numbers';
import { PrepaymentsFormatService } from '../../../services/prepayments/prepayments-format.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardComponent } from '../../../shell/card/card.component';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen } from '../dashboard-screen';
import { tileList } from './tile-list';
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
        [deliveryStatus]="screen.account.record()?.deliveryStatus"
        [prepayments]="rawPrepayments()"
        (reload)="screen.reload()"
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
  protected readonly screen = inject(DashboardScreen);
  /**
   * Each backend names the link to its plans differently, and `tileList` picks the name by the
   * account type.
   */
  protected readonly state = tileList(inject(PrepaymentsService), { NX: 'billingplansV2', Legacy: 'billingplans_v2' });
  /** A refused change is published as a failure with the plans as they were. */
  protected readonly rawPrepayments = computed(() => (this.state().status === 'SUCCESS' ? this.state().data : []));
  /**
   * It builds on `rawPrepayments` and not on the state. With a status of FAILED and twelve plans
   * in the data, the raw list is empty, so there is nothing to format. The length is then 0 and
   * the heading link is gone.
   */
  protected readonly prepayments = computed(() =>
    this.type === 'NX'
      ? this.prepaymentsFormatService.createPrepaymentsDashboardModelNX(this.rawPrepayments())
      : this.prepaymentsFormatService.createPrepaymentsDashboardModelLegacy(this.rawPrepayments()),
  );
  protected readonly germanAmount = germanAmount;

  /**
   * The index of the tapped card becomes `expandAccordion` in the navigation state. It is a
   * position and no identifier, so it fits only as long as the target page lists the deductions in
   * the same order.
   */
  protected navigatePrepayments(expandAccordion: number): void {
    void this.nav.navigateRoot(`/tabs/prepayments/${backendSegment(this.type)}`, { state: { expandAccordion } });
  }
}
