import { booleanAttribute, Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';

/** A label with its value. */
@Component({
  selector: 'nuvra-form-entry',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <span>{{ label() }}:{{ linebreakAfterLabel() ? '' : '&nbsp;' }}</span>
    <span class="row">
      @if (icon(); as icon) {
        <nuvra-ui-icon size="small" aria-hidden="true" [name]="icon" [scheme]="valueColor()" />
      }
      <b [class]="valueColor()">{{ value() }}</b>
    </span>
  `,
  styleUrl: 'form-entry.component.css',
  host: { '[class.linebreak]': 'linebreakAfterLabel()' },
})
export class FormEntryComponent {
  readonly label = input<string>();
  readonly value = input<string | number>();
  /** The value's and the icon's: red, bordeaux, turquoise, middlegrey or darkgrey. */
  readonly valueColor = input<string>();
  /** Puts the value under the label. */
  readonly linebreakAfterLabel = input(false, { transform: booleanAttribute });
  readonly icon = input<string>();
}
