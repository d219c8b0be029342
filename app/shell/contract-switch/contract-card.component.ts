/*
 * Shows one contract account as a selectable card, with its address, energy types, delivery status
 * and number. The card holds no state of its own: its parent passes in the fields and says whether
 * it is ticked. The status is worked out first, and both its text and its colour follow from it.
 */
import { booleanAttribute, Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccountType } from '../../services/contract/contract-account';
import { EscapeHtmlPipe } from '../escape-html/escape-html.pipe';

/**
 * The values are the ends of CSS variable names, which `color` completes: `red-warning` becomes
 * `var(--nuvra-red-warning)`.
 */
const statusColors: Record<string, string> = {
  HISTORIC_DATA: 'middlegrey',
  IN_DELIVERY: 'turquoise',
  NOT_IN_DELIVERY: 'middlegrey',
  NO_DELIVERY: 'middlegrey',
  CANCELLED: 'middlegrey',
  SWITCH_TO_NUVRA: 'red-warning',
  MOVING_TO_NUVRA: 'red-warning',
  BEFORE_DELIVERY: 'darkgrey',
};

/** A contract account to choose. */
@Component({
  selector: 'nuvra-switch-contract-card',
  imports: [EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <div>
      <small>{{ place() }}</small>
      @let types = energyTypes() ?? [' - '];
      <b>{{ types[0] ?? '' | translate }}{{ types[1] && ', ' + (types[1] | translate) }}</b>
      @if (product(); as product) {
        <span>{{ product }}</span>
      }
      <b [style.color]="color()">{{ status() | translate }}</b>
      <span
        [innerHTML]="
          (contractType() === 'NX' ? 'CONTRACT.CHANGE_MODAL.CONTRACT' : 'CONTRACT.CHANGE_MODAL.ACCOUNT')
            | translate: { contractId: contractId() | escapeHtml }
        "
      ></span>
    </div>
    @if (checked()) {
      <nuvra-ui-icon name="radio_checkbox_ring_02" scheme="turquoise" aria-hidden="true" />
    } @else {
      <nuvra-ui-icon name="radio_checkbox_ring" scheme="middlegrey" aria-hidden="true" />
    }
  `,
  styleUrl: 'contract-card.component.css',
})
export class ContractCardComponent {
  readonly name = input<string>();
  readonly street = input<string>();
  readonly housenr = input<string>();
  readonly postcode = input<string>();
  readonly city = input<string>();
  readonly deliveryStatus = input<string>();
  /**
   * The template shows the first two at most. Undefined gives a dash, an empty list gives no text.
   */
  readonly energyTypes = input<string[]>();
  /** For one of several contracts of the account. */
  readonly product = input<string>();
  /**
   * Goes through `escapeHtml` in the template, because the translated text around it is rendered
   * as HTML.
   */
  readonly contractId = input('');
  readonly contractType = input<AccountType>();
  /** The account has moved to the newer platform and can only be read. */
  readonly historicContract = input(false, { transform: booleanAttribute });
  readonly checked = input(false, { transform: booleanAttribute });

  /**
   * The first filter drops missing fields and the second drops parts left empty, so no separator
   * dangles. Street "Ringweg", number "5" and city "Ulm" without name and postcode give "Ringweg 5
   * · Ulm".
   */
  protected readonly place = computed(() =>
    [[this.name()], [this.street(), this.housenr()], [this.postcode(), this.city()]]
      .map((part) => part.filter(Boolean).join('\u00a0')) // a line breaks between the parts
      .filter(Boolean)
      .join(' · '),
  );
  protected readonly status = computed(() =>
    this.historicContract() ? 'HISTORIC_DATA' : (this.deliveryStatus() ?? ''),
  );
  /**
   * A status that the table doesn't list, the empty one included, yields undefined, and then no
   * inline colour is set.
   */
  protected readonly color = computed(() => {
    const color = statusColors[this.status()];
    return color && `var(--nuvra-${color})`;
  });
}
