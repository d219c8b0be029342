/*
 * Sheet that shows the title, the text and the optional link of the entry it was opened with. The
 * entry comes in through one input, and the template reads its `modal` part with optional
 * chaining, so a missing entry and an entry without `modal` look the same.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Advantage, BonusOptionInfo } from '../../services/config-providers/nuvra-plus.provider';
import { BrowserService } from '../../services/general/browser.service';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../shell/sheet/sheet.component';

/** Explains a bonus or an advantage; without one, the programme's offers. */
@Component({
  selector: 'app-nuvra-plus-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let modal = bundleBonusInfo()?.modal;
    <nuvra-modal>
      <nuvra-ui-headline
        size="h4"
        scheme="darkgrey"
        [text]="modal?.title || 'NUVRAPLUS.NUVRA_PLUS_OFFERS' | translate"
      />
      <p>{{ modal?.description || 'NUVRAPLUS.INFO_NUVRA_PLUS_OFFERS' | translate }}</p>
      @if (modal?.link; as link) {
        <nuvra-ui-link [text]="'global.MORE' | translate" (click)="browserService.openUrlInBrowser(link)" />
      }
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="close()" />
    </nuvra-modal>
  `,
  styleUrl: '../../shell/sheet/sheet.css',
})
export class NuvraPlusInfoModal {
  protected readonly browserService = inject(BrowserService);
  protected readonly close = sheetCloser();
  /**
   * Title and description fall back separately, also when they are empty strings: an entry with a
   * title but no description shows its own title above the general text.
   */
  readonly bundleBonusInfo = input<BonusOptionInfo | Advantage>();
}
