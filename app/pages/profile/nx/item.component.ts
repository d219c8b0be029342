import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';

/** A row with a label, a state below it, and an icon at either end. */
@Component({
  selector: 'nuvra-item',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (startIcon(); as icon) {
      <nuvra-ui-icon aria-hidden="true" [name]="icon" [scheme]="startIconColor() || 'darkgrey'" />
    }
    <div>
      @if (label()) {
        <b class="label">{{ label() }}</b>
      }
      @if (secondaryLabel()) {
        <b class="secondary" [class]="secondaryLabelColor()">{{ secondaryLabel() }}</b>
      }
    </div>
    @if (endIcon(); as icon) {
      <nuvra-ui-icon aria-hidden="true" [name]="icon" [scheme]="endIconColor() || 'darkgrey'" />
    }
  `,
  styleUrl: 'item.component.css',
})
export class ItemComponent {
  readonly startIcon = input<string>();
  readonly startIconColor = input<string>();
  readonly label = input<string>();
  readonly secondaryLabel = input<string>();
  readonly secondaryLabelColor = input<'turquoise' | 'darkgrey' | 'red' | 'bordeaux'>('turquoise');
  readonly endIcon = input<string>();
  readonly endIconColor = input<string>();
}
