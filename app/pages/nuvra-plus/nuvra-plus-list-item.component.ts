/*
 * Turns one set of inputs into the lines of a panel, either what a combined contract earns or what
 * the programme offers. The flag for available bundles picks the rule that builds the lines, and a
 * tapped line opens the info sheet with its details. The component loads nothing itself: the data
 * and the loading flag come from the parent.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Advantage, BonusOptionInfo } from '../../services/config-providers/nuvra-plus.provider';
import type { AccountType } from '../../services/contract/contract-account';
import { injectTexts } from '../../services/general/texts';
import { SheetService } from '../../services/modal/sheet.service';
import type { BonusOption } from '../../services/nuvra-plus/bundle';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { EscapeHtmlPipe } from '../../shell/escape-html/escape-html.pipe';
import { advantageLines, bonusLines, type BundleLine } from './bundle-rules';

/** A combined contract with what it earns, or the programme's advantages. */
@Component({
  selector: 'nuvra-plus-list-item',
  imports: [BusyDirective, EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-plus-list-item.component.html',
  styleUrl: '../../shell/icon-list/icon-list.css',
  styles: `
    .amount {
      font-size: 24px;
    }

    /* its busy cover reaches the panel's edges */
    .lines {
      margin: calc(-1 * var(--nuvra-padding));
      padding: var(--nuvra-padding);
      border-radius: inherit;
    }
  `,
  host: { class: 'panel stack' },
})
export class NuvraPlusListItemComponent {
  private readonly sheetService = inject(SheetService);
  protected readonly text = injectTexts();
  readonly bundledContractsAvailable = input(false);
  /** The product's name. */
  readonly contract = input<string>();
  readonly prepayment = input<string>();
  readonly division = input<string>();
  readonly address = input<string>();
  readonly benefits = input<BonusOption[]>([]);
  readonly bundleBenefitInfos = input<BonusOptionInfo[]>([]);
  readonly advantages = input<Advantage[]>([]);
  readonly customerType = input<AccountType>();
  readonly loading = input(false);

  /**
   * Reads just the inputs of the chosen branch, so with the flag off a change of `benefits`
   * doesn't rebuild the lines. With the flag on, `advantages` and `customerType` have no effect.
   */
  protected readonly lines = computed(() =>
    this.bundledContractsAvailable()
      ? bonusLines(this.benefits(), this.bundleBenefitInfos(), this.text)
      : advantageLines(this.advantages(), this.customerType(), this.text),
  );

  protected async explain({ info }: BundleLine): Promise<void> {
    // The import isn't awaited here: the sheet service gets the promise, and the modal's code is
    // loaded on demand. If `info` is undefined, the sheet shows the programme's general offers.
    const sheet = import('./nuvra-plus-info.modal').then((m) => m.NuvraPlusInfoModal);
    await this.sheetService.open(sheet, { inputs: { bundleBonusInfo: info } });
  }
}
