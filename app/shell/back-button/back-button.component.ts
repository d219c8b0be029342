import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { previousPage } from '../../services/general/navigation';
import { EscapeHtmlPipe } from '../escape-html/escape-html.pipe';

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
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  /** Where it leads; without one, to the page before. */
  readonly link = input<string>();
  /** Plain text. */
  readonly headline = input<string>();

  protected async onNavigate(link: string | undefined): Promise<void> {
    if (link) await this.nav.navigateBack(link);
    else if (!this.hasLeft()) await this.stepBack();
  }

  private async stepBack(): Promise<void> {
    // the first page of a tab has none below it, and must not stay behind in that tab
    if (!(await this.nav.pop())) await this.nav.navigateBack(previousPage(this.router), { replaceUrl: true });
  }

  /** The page still takes a second tap for a moment, and one step back from the new address would lead here again. */
  private hasLeft(): boolean {
    return !this.router.url.startsWith(this.router.createUrlTree(['.'], { relativeTo: this.route }).toString());
  }
}
