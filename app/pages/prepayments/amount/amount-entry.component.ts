import {
  booleanAttribute,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { validatePrepaymentsInput, shownAmount, type WholeLimits, within } from './amount-rules';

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
      type="tel"
      pattern="00000000"
      trailing-icon-name="currency_euro"
      [trailingIcon]="euroIcon()"
      [label]="label()"
      [value]="amount()"
      [error]="fault() ?? '' | translate: range"
      (typed)="changeValue.emit($event)"
    />
  `,
  host: { class: 'stack' },
})
export class AmountEntryComponent {
  /** Digits; absent until the customer has touched slider or field. */
  readonly entered = input.required<string | undefined>();
  /** What is paid now; both begin there. */
  readonly current = input.required<number>();
  readonly limits = input<WholeLimits>();
  readonly label = input.required<string>();
  readonly euroIcon = input(false, { transform: booleanAttribute });
  readonly changeValue = output<string>();

  protected readonly amount = computed(() => shownAmount(this.entered(), this.current()));
  protected readonly fault = computed(() =>
    this.entered() === undefined ? undefined : validatePrepaymentsInput(this.amount(), this.limits()),
  );
  /** The slider stays behind while the field holds an amount beyond its ends. */
  private readonly sliderAmount = linkedSignal<number | undefined, number>({
    source: () => (this.fault() ? undefined : Number(this.entered() ?? this.current())),
    computation: (amount, previous) => amount ?? previous?.value ?? this.current(),
  });
  protected readonly position = computed(() => {
    const limits = this.limits();
    return limits && `${within(Math.round(this.sliderAmount()), limits)}`;
  });

  /** The slider also reports where it begins, and where the field has sent it. */
  protected slide(position: string): void {
    if (position !== this.position()) this.changeValue.emit(position);
  }
}
