import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';

/** Heads a sheet that says that something has worked. */
@Component({
  selector: 'app-success-headline',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (icon(); as name) {
      <nuvra-ui-icon scheme="turquoise" aria-hidden="true" [name]="name" [attr.size]="iconSize()" />
    }
    <nuvra-ui-headline size="h4" scheme="turquoise" [text]="text()" />
  `,
  // the sheets' own style sheet lays a row out
  host: { class: 'row' },
})
export class SuccessHeadlineComponent {
  readonly text = input.required<string>();
  readonly icon = input<string>();
  readonly iconSize = input<string>();
}
