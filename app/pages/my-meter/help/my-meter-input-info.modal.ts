/*
 * Shows a sheet that explains which figures of a meter to enter, with links to further help for
 * the kind of energy. The energy type picks both the wording of the first step and the entries of
 * a fixed table of help pages. A click on a link turns the key of its entry into an address and
 * opens that in the browser.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UrlProvider } from '../../../services/config-providers/url.provider';
import { BrowserService } from '../../../services/general/browser.service';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';

/**
 * These texts serve both kinds of energy; only the key of the address differs between the two
 * entries that spread them.
 */
const reading = { question: 'MY_METER.INFO_INPUT.LINK_QUESTION1', text: 'MY_METER.INFO_INPUT.LINK1' };
const twoTariffs = { question: 'MY_METER.INFO_INPUT.LINK_QUESTION2', text: 'MY_METER.INFO_INPUT.LINK2' };
/**
 * Within one energy type each urlKey has to be unique, because the template tracks the links by
 * it. The order here is the order on the sheet.
 */
const helpPages = [
  { energyType: 'POWER', urlKey: 'MY_METER_INFO_', ...reading },
  { energyType: 'POWER', urlKey: 'MY_METER_DT_INFO', ...twoTariffs },
  { energyType: 'GAS', urlKey: 'MY_METER_GAS_INFO', ...reading },
];

/** Explains which figures of a meter to type. */
@Component({
  selector: 'app-my-meter-input-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MY_METER.INFO_INPUT.TITLE' | translate" />
      <div class="stack">
        <div class="panel stack">
          <div
            [innerHTML]="
              (energyType() === 'POWER' ? 'MY_METER.INFO_INPUT.STEP1_TITLE' : 'MY_METER.INFO_INPUT.STEP1_GAS_TITLE')
                | translate
            "
          ></div>
          <div [innerHTML]="'MY_METER.INFO_INPUT.STEP1_TEXT' | translate"></div>
          <img src="assets/images/my-meter-modal/modal_zaehlerstand_image.png" alt="" width="300" />
        </div>
        <div class="panel" [innerHTML]="'MY_METER.INFO_INPUT.STEP2_TITLE' | translate"></div>
        @for (page of pages(); track page.urlKey) {
          <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="page.question | translate" />
          <nuvra-ui-link [text]="page.text | translate" (click)="openUrlInfo(page.urlKey)" />
        }
      </div>
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: 'img { max-width: 100%; justify-self: center; }',
})
export class MyMeterInputInfoModal {
  private readonly urlProvider = inject(UrlProvider);
  private readonly browserService = inject(BrowserService);
  /**
   * May stay unset: then no help page matches and no link is shown, and the first step has the gas
   * wording, which is used for everything but 'POWER'.
   */
  readonly energyType = input<string>();
  /**
   * Compares exactly, case included: 'POWER' gives two pages, 'GAS' one, any other value none.
   */
  protected readonly pages = computed(() => helpPages.filter(({ energyType }) => energyType === this.energyType()));
  protected readonly closeModal = sheetCloser();

  /** By its address, not by its key: these pages are public, and get no login. */
  protected openUrlInfo(key: string): Promise<void> {
    return this.browserService.openUrlInBrowser(this.urlProvider.getUrlForKey(key).url);
  }
}
