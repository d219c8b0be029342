import { Component, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands where data could not be loaded, and offers another try. */
@Component({
  selector: 'app-error-card',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-icon name="alert" scheme="bordeaux" aria-hidden="true" />
    <span role="alert">{{ text() | translate }}</span>
    <nuvra-ui-link icon="reload" [text]="'ERROR.RELOAD' | translate" (click)="reload.emit()" />
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--nuvra-margin-small);
      text-align: center;
    }
  `,
  host: { class: 'panel' },
})
export class ErrorCardComponent {
  /** A text key. */
  readonly text = input('DASHBOARD.TILES.ERROR');
  readonly reload = output();
}
