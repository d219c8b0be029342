import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands in place of the tiles while the customer is still switching to us. */
@Component({
  selector: 'nuvra-delivery-information',
  imports: [TranslatePipe],
  template: `
    <p>{{ 'DELIVERY_INFORMATION.APPRECIATION' | translate }}</p>
    <div class="panel stack">
      <strong>{{ 'DELIVERY_INFORMATION.SOON_IN_DELIVERY_HEADER' | translate }}</strong>
      <p>{{ 'DELIVERY_INFORMATION.USAGE_INFORMATION' | translate }}</p>
    </div>
  `,
  styles: '.panel { background: var(--nuvra-turquoise); color: var(--nuvra-white) }',
  host: { class: 'stack' },
})
export class DeliveryInformationComponent {}
