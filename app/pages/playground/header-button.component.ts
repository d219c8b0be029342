/*
 * Card with an optional icon, a title, a subtitle and a small button, all filled from inputs. It
 * has no output of its own: a native click anywhere on the card bubbles up to the host element,
 * where the page can bind it. The small button is decoration, hidden from screen readers and not
 * navigable, so the card remains the one thing to tap.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TappableDirective } from '../../shell/tappable/tappable.directive';

/** A card in a page's head that leads on: the page listens to its clicks. */
@Component({
  selector: 'nuvra-header-button',
  imports: [TappableDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <div class="card" [tappable]="true">
      @if (icon(); as icon) {
        <nuvra-ui-icon size="small" aria-hidden="true" [name]="icon" [scheme]="color()" />
      }
      <div class="texts">
        <nuvra-ui-headline size="h5" alignment="left" [scheme]="color()" [text]="title()" />
        {{ subTitle() }}
      </div>
      <nuvra-ui-button size="small" aria-hidden="true" [navigable]="false" [icon]="button()" />
    </div>
  `,
  styles: `
    .card {
      display: flex;
      align-items: center;
      gap: var(--nuvra-padding);
      margin: 10px 30px;
      padding: var(--nuvra-padding);
      border-bottom: 9px solid var(--nuvra-turquoise-tint-2);
      border-radius: var(--nuvra-border-radius);
      background: var(--nuvra-white);
      box-shadow: 0 4px 16px rgb(0 0 0 / 12%);
    }

    .texts {
      flex: 1;
      color: var(--nuvra-middlegrey);
    }
  `,
})
export class HeaderButtonComponent {
  /** The icon of the small button at the right. */
  readonly button = input('chevron_bold_right');
  readonly title = input<string>();
  readonly subTitle = input<string>();
  /**
   * Without a name the icon isn't rendered at all, and the texts take its room.
   */
  readonly icon = input<string>();
  /**
   * Colours the icon and the title together; the subtitle keeps its grey.
   */
  readonly color = input('turquoise');
}
