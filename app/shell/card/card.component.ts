import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';

export type CardType = 'default' | 'placeholder' | 'error' | 'nodata' | 'noinvoice' | 'nodeliverypayment';

const notices: Partial<Record<CardType, string>> = {
  error: 'DASHBOARD.TILES.ERROR',
  nodata: 'DASHBOARD.TILES.NO_DATA',
  noinvoice: 'DASHBOARD.TILES.NO_INVOICES',
  nodeliverypayment: 'DASHBOARD.TILES.NO_DELIVERY_PAYMENT',
};

/** A small card of a slider, or the card that says why there is none. The page listens to its clicks. */
@Component({
  selector: 'nuvra-card',
  imports: [IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (notice(); as notice) {
      <p class="panel card">{{ notice | translate }}</p>
    } @else if (type() === 'placeholder') {
      <div class="panel card">
        <ion-skeleton-text animated />
        <ion-skeleton-text animated />
        <ion-skeleton-text animated />
        <ion-skeleton-text animated />
      </div>
    } @else {
      <button type="button" class="panel card" [class.small-print]="fontSize() === 'small'">
        <span class="fine" data-color="middlegrey">{{ index() }} von {{ items() }}</span>
        <span class="title">{{ title() }}</span>
        <span class="sub-title one-line" [attr.data-color]="subTitleColor()">{{ subTitle() }}</span>
        <span class="fine">{{ header() }}</span>
        @if (icon()) {
          <nuvra-ui-icon size="small" scheme="red" aria-hidden="true" [name]="icon()" />
        }
      </button>
    }
  `,
  styleUrls: ['card.css', 'card.component.css'],
  host: { '[class.notice]': 'notice()' },
})
export class CardComponent {
  readonly type = input<CardType>('default');
  readonly title = input('');
  readonly subTitle = input('');
  /** "red", "turquoise" or "middlegrey"; any other leaves the colour of the text. */
  readonly subTitleColor = input('');
  /** The last line. */
  readonly header = input('');
  /** The card's place, from 1, among so many items. */
  readonly index = input(1);
  readonly items = input(1);
  readonly icon = input<'chevron_small_right' | 'file_pdf' | ''>('');
  readonly fontSize = input<'normal' | 'small'>('normal');
  protected readonly notice = computed(() => notices[this.type()]);
}
