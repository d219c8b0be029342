/*
 * Shows a title, a description and one of two sets of buttons, all from one configuration object.
 * With a visible detail button there is that button and a link to close; otherwise there is a
 * single button to confirm.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '../../services/general/browser.service';
import type { InformationModalConfig } from '../../services/modal/modal-options';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Shows a notice whose texts the caller brings. */
@Component({
  selector: 'app-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline scheme="darkgrey" size="h4" [text]="infoModalConfig().title" />
      <p>{{ infoModalConfig().description }}</p>
      @if (infoModalConfig().detailButton; as detail) {
        @if (detail.visible === true) {
          <nuvra-ui-button full-width [text]="detail.text" (click)="showDetail(detail.link)" />
          <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="close(false)" />
        }
      }
      @if (infoModalConfig().detailButton?.visible !== true) {
        <nuvra-ui-button full-width [text]="infoModalConfig().okButton" (click)="close(false)" />
      }
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class InfoModal {
  /**
   * Gives the caller true only for a detail button without a link, and false for the plain ways of
   * closing.
   */
  protected readonly close = sheetCloser<boolean>();
  private readonly browserService = inject(BrowserService);
  readonly infoModalConfig = input.required<InformationModalConfig>();

  protected showDetail(link: string | undefined): Promise<unknown> {
    // With a link the browser opens and the sheet stays. Without one, the caller learns from the
    // true that the detail was wanted and can act on it.
    return link ? this.browserService.openUrlInBrowser(link) : this.close(true);
  }
}
