import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { EscapeHtmlPipe } from '../escape-html.pipe';

/** The way back at the top of a page, with the page's headline. */
@Component({
  selector: 'nuvra-back-button',
  imports: [EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <button type="button" [attr.aria-label]="'CONTRACT.TEXT.BUTTON.BACK' | translate" (click)="onNavigate(link())">
      <img src="assets/icon/icon-48-chevron-small-left.svg" alt="" />
    </button>
    @if (headline(); as headline) {
      <nuvra-ui-headline size="h3" scheme="turquoise" [text]="headline | escapeHtml" />
    }
  `,
  styleUrl: 'back-button.component.css',
})
export class BackButtonComponent {
  private readonly nav = inject(NavController);
  /** Where it leads; without one, to the page before. */
  readonly link = input<string>();
  /** Plain text. */
  readonly headline = input<string>();

  protected async onNavigate(link: string | undefined): Promise<void> {
    if (link) await this.nav.navigateBack(link);
    else if (!(await this.nav.pop())) this.nav.back(); // a tab's first page has none below it
  }
}
