/*
 * Frames a joining step: the programme's title and subtitle, the step's own headline, the
 * projected content and the way back. Both inputs are required, so a template that leaves one out
 * doesn't compile. The back link goes to the given address instead of popping the history, so it
 * doesn't depend on how the step was reached.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';

/** What stands above and below each of the three steps. */
@Component({
  selector: 'app-joining-step',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline size="h3" scheme="turquoise" [text]="'NUVRAPLUS.TITLE' | translate" />
    <p>{{ 'NUVRAPLUS.SUB_TITLE' | translate }}</p>
    <section class="stack">
      <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="headline() | translate" />
      <ng-content />
    </section>
    <nuvra-ui-link
      hide-icon
      scheme="red"
      [text]="'NUVRAPLUS.BUTTON.BACK' | translate"
      (click)="nav.navigateBack(back())"
    />
  `,
  styles: 'nuvra-ui-link { justify-self: start; @media (max-width: 767px) { justify-self: center; } }',
  host: { class: 'page' },
})
export class JoiningStepComponent {
  protected readonly nav = inject(NavController);
  /** A text key. */
  readonly headline = input.required<string>();
  /** The address of the step before. */
  readonly back = input.required<string>();
}
