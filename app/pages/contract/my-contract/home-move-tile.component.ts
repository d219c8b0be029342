/*
 * Tells the customer how a home move stands for one contract, with a sentence, an address or the
 * number of the new contract. The process found in the loaded move data picks the sentence and
 * what follows it; without a process only the title appears. Dates and address lines are computed
 * from the contract and the account. Clicks are not handled here, and the arrow appears only for
 * IN_DELIVERY.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { BaseContract } from '../../../services/contract/contract';
import type { ContractAccount } from '../../../services/contract/contract-account';
import type { LoadState } from '../../../services/general/cached-load';
import { germanDay } from '../../../services/general/dates';
import type { HomeMoveData } from '../../../services/home-move/home-move';
import { completeLines } from './address-lines';

/** Says in a sentence where the contract stands with a move. Whoever places it listens to its clicks. */
@Component({
  selector: 'home-move-tile',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <div class="texts">
      <b class="title">{{ 'MOVE.TILE.TITLE' | translate }}</b>
      @if (process(); as process) {
        @if (process !== 'BEFORE_DELIVERY' || dates().supplyStart) {
          <p>{{ 'MOVE.TILE.' + process | translate: dates() }}</p>
        }
        @if (!process.startsWith('MOVE_OUT_TAKE_AWAY')) {
          {{ 'MOVE.TILE.ADDRESS' | translate }}
          @for (line of address(); track $index) {
            <b class="line">{{ line }}</b>
          }
        } @else if (baseContract().newContractId; as id) {
          {{ 'MOVE.TILE.CONTRACT_ACCOUNT' | translate }}
          <b>{{ id }}</b>
        }
      }
    </div>
    @if (process() === 'IN_DELIVERY') {
      <nuvra-ui-icon name="chevron_bold_right" size="small" scheme="red" aria-hidden="true" />
    }
  `,
  styleUrl: 'home-move-tile.component.css',
  host: { class: 'panel' },
})
export class HomeMoveTileComponent {
  readonly homeMove = input.required<LoadState<HomeMoveData | undefined>>();
  readonly baseContract = input.required<BaseContract>();
  readonly selectedContractAccount = input.required<ContractAccount>();

  /**
   * The value becomes part of a text key, so each process that can arrive needs a text under
   * `MOVE.TILE.`.
   */
  protected readonly process = computed(() => this.homeMove().data?.homeMoveProcess);
  protected readonly address = computed(() => completeLines(this.baseContract(), this.selectedContractAccount()));
  /**
   * The whole object goes to the translate pipe, so these names are the placeholders that a text
   * can use. An empty `supplyStart` also hides the sentence for BEFORE_DELIVERY, which would
   * otherwise lack its date.
   */
  protected readonly dates = computed(() => {
    // Without a cancellation date, a supply end of 2024-03-05 is shown as 05.03.2024 in its place.
    const { cancellationDate, supplyEnd, supplyStart } = this.baseContract();
    return {
      // a supply can end without a cancellation
      cancellationDate: germanDay(cancellationDate ?? supplyEnd),
      supplyStart: germanDay(supplyStart),
      supplyStartNewContract: germanDay(this.homeMove().data?.supplyStartNewContract),
    };
  });
}
