import { booleanAttribute, Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { ArrivalDirective } from '../../shell/arrival/arrival.directive';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SuccessHeadlineComponent } from '../../shell/sheet/success-headline.component';

/** What a sheet shows in place of its form once that is saved. */
@Component({
  selector: 'app-saved-view',
  imports: [ArrivalDirective, SuccessHeadlineComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <app-success-headline arrival icon="radio_checkbox_tick" [text]="texts() + '.SUCCESS_MESSAGE' | translate" />
    <p>{{ texts() + '.HINT' | translate }}</p>
    @if (closeLabel(); as label) {
      <nuvra-ui-button full-width-on-mobile [text]="label | translate" (click)="close()" />
    } @else {
      <nuvra-ui-button
        full-width-on-mobile
        [useAsLink]="useAsLink()"
        [text]="'MY_DATA.ADDRESS_DATA.EDIT_MODAL.BUTTON' | translate"
        (click)="goToStart()"
      />
      <nuvra-ui-link hide-icon [text]="'MY_DATA.ADDRESS_DATA.EDIT_MODAL.LINK_LABEL' | translate" (click)="close()" />
    }
  `,
  styleUrl: '../../shell/sheet/sheet.css',
})
export class SavedViewComponent {
  private readonly nav = inject(NavController);
  protected readonly close = sheetCloser();
  /** Where headline and hint stand in the texts. */
  readonly texts = input('MY_DATA.COMMUNICATION.EDIT_MODAL');
  /** The text key of a single button that only closes, in place of the way to the dashboard. */
  readonly closeLabel = input<string>();
  readonly useAsLink = input(false, { transform: booleanAttribute });

  protected async goToStart(): Promise<void> {
    await this.close();
    await this.nav.navigateRoot('/tabs/dashboard');
  }
}
