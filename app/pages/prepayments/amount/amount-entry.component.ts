import {
  booleanAttribute,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  input,
  linkedSignal,
  model,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { type Amount, rangeFault, type WholeLimits, within } from './amount-rules';

/** A monthly amount, by slider or by field. Its content stands between the two. */
@Component({
  selector: 'app-amount-entry',
  imports: [TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let range = limits();
    @if (range && range.minValue < range.maxValue) {
      <nuvra-ui-slider
        scheme="turquoise"
        step="1"
        pips="4"
        [label]="label()"
        [minRange]="range.minValue"
        [maxRange]="range.maxValue"
        [value]="position()"
        (valueChanged)="slide($event.detail)"
      />
    }
    <ng-content />
    <nuvra-ui-input
      #field
      type="tel"
      trailing-icon-name="currency_euro"
      [trailingIcon]="euroIcon()"
      [label]="label()"
      [value]="amount()"
      [error]="fault() ?? '' | translate: range"
      (typed)="type($event, field)"
    />
  `,
  host: { class: 'stack' },
})
export class AmountEntryComponent {
  readonly amount = model.required<Amount>();
  /** What is paid now; the slider begins there. */
  readonly current = input.required<number>();
  readonly limits = input<WholeLimits>();
  readonly label = input.required<string>();
  readonly euroIcon = input(false, { transform: booleanAttribute });

  protected readonly fault = computed(() => rangeFault(this.amount(), this.limits()));
  /** The slider stays behind while the field holds an amount beyond its ends. */
  private readonly sliderAmount = linkedSignal(() => Math.round(this.current()));
  protected readonly position = computed(() => {
    const limits = this.limits();
    return limits && `${within(this.sliderAmount(), limits)}`;
  });

  /** The slider also reports where it begins, and where the field has sent it. */
  protected slide(position: string): void {
    if (position === this.position()) return;
    this.sliderAmount.set(Number(position));
    this.amount.set(position);
  }

  protected type(text: string, field: HTMLElement): void {
    const before = `${this.amount()}`;
    if (/\D/.test(text)) Object.assign(field, { value: before });
    else if (text !== before) {
      this.amount.set(text);
      if (!this.fault()) this.sliderAmount.set(Number(text));
    }
  }
}
