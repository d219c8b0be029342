/*
 * Shows a sheet with a single button, which opens the store of the platform. The template offers
 * no way to close it.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Device } from '../../platform/device';
import { BrowserService } from '../../services/general/browser.service';
import { SheetComponent } from '../sheet/sheet.component';

/** Leads to the store: this version may not be used any more. */
@Component({
  selector: 'app-update-modal',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline scheme="darkgrey" size="h4" [text]="'global.UPDATE-POPUP.TITLE' | translate" />
      <p>{{ 'global.UPDATE-POPUP.TEMPLATE' | translate }}</p>
      <nuvra-ui-button
        full-width
        [text]="'global.UPDATE-POPUP.' + store | translate"
        (click)="browserService.openUrlInBrowser(store)"
      />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class AppUpdateModal {
  protected readonly browserService = inject(BrowserService);
  /**
   * Serves twice: it ends the translation key, as in 'global.UPDATE-POPUP.APP_STORE', and it is
   * the key by which the browser service finds the page. Every platform other than ios gets the
   * Play Store.
   */
  protected readonly store = inject(Device).platform === 'ios' ? 'APP_STORE' : 'PLAY_STORE';
}
