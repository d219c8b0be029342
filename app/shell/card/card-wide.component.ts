import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import type { ColumnEntry } from '../../services/contract/contract-format.service';
import { isNarrow } from './narrow';

/** A card of a slider that fills the view: a contract, or the profile. The page listens to its clicks. */
@Component({
  selector: 'nuvra-card-wide',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <button type="button" class="panel card" [class.profile]="isProfileCard()">
      <span class="column">
        <span class="title one-line">{{ title() }}</span>
        @if (subTitle()) {
          <span class="one-line" [attr.data-color]="subTitleColor()">{{ subTitle() }}</span>
        }
        <span class="entries">
          @for (entry of columnLeft().slice(0, isProfileCard() ? 2 : 1); track $index) {
            <span class="entry">
              <span class="fine one-line">{{ entry.label }}:</span>
              @for (part of partsOf(entry.value); track $index) {
                <span class="part">{{ part }}</span>
              }
            </span>
          }
        </span>
      </span>
      @if (!isProfileCard()) {
        <span class="column">
          @for (entry of columnRight(); track $index) {
            <span class="entry">
              <span class="fine one-line">{{ entry.label }}:</span>
              {{ entry.value }}
            </span>
          }
        </span>
      }
      <nuvra-ui-icon name="chevron_bold_right" size="small" scheme="red" aria-hidden="true" />
    </button>
  `,
  styleUrls: ['card.css', 'card-wide.component.css'],
  host: { '[class.narrow]': 'isNarrow()' },
})
export class CardWideComponent {
  protected readonly isNarrow = isNarrow;
  readonly title = input('');
  readonly subTitle = input('');
  readonly subTitleColor = input('');
  readonly columnLeft = input<ColumnEntry[]>([]);
  readonly columnRight = input<ColumnEntry[]>([]);
  /** Shows two entries of the left column side by side, and no right one. */
  readonly isProfileCard = input(false);

  /** An e-mail address that is too long for its line breaks before the "@". */
  protected partsOf(value: ColumnEntry['value']): string[] {
    return String(value ?? '').split(/(?=@)/);
  }
}
