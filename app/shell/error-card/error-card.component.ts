import { Component, CUSTOM_ELEMENTS_SCHEMA, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { passFocusOn } from '../../services/general/focus';

/** Stands where data could not be loaded, and offers another try. */
@Component({
  selector: 'app-error-card',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-icon name="alert" scheme="bordeaux" aria-hidden="true" />
    <span role="alert">{{ text() | translate }}</span>
    <nuvra-ui-link icon="reload" [text]="'ERROR.RELOAD' | translate" (click)="loadAgain()" />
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
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected loadAgain(): void {
    passFocusOn(this.host);
    this.reload.emit();
  }
}
