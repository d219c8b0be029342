/*
 * Lays out a coloured tile with a title, an arrow and, if one is given, an icon. It has no click
 * handling of its own, so whoever places the card attaches the navigation. The arrow is fixed to
 * the second grid column and therefore stays at the right without an icon; the title spans both
 * columns below.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';

/** A way to another page. */
@Component({
  selector: 'nuvra-menu-card',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (icon()) {
      <nuvra-ui-icon scheme="white" aria-hidden="true" [name]="icon()" />
    }
    <nuvra-ui-icon class="arrow" name="chevron_small_right" scheme="white" aria-hidden="true" />
    <b>{{ title() }}</b>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 1fr auto;
      align-items: center;
      row-gap: var(--nuvra-margin-small);
      padding: var(--nuvra-padding);
      border-radius: var(--nuvra-border-radius);
      background: var(--nuvra-turquoise);
      color: var(--nuvra-white);

      &:active {
        background: var(--nuvra-turquoise-active);
      }
    }

    nuvra-ui-icon {
      justify-self: start;
    }

    .arrow {
      grid-column: 2;
    }

    b {
      grid-column: 1 / -1;
    }
  `,
})
export class MenuCardComponent {
  readonly title = input('');
  readonly icon = input<string>();
}
