import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ContractAccount } from '../../services/contract/contract-account';
import { MeterNumberComponent } from './meter-number.component';

/** Stands in for the meter of an account that is not supplied yet. */
@Component({
  selector: 'app-before-delivery',
  imports: [MeterNumberComponent, TranslatePipe],
  template: `
    <app-meter-number [number]="account()?.deliverypoints?.[0]?.counterNumber" />
    <p>{{ 'MY_METER.TEXT.SWITCH_TO_NUVRA' | translate }}</p>
  `,
  host: { class: 'stack' },
})
export class BeforeDeliveryComponent {
  readonly account = input.required<ContractAccount | undefined>();
}
