import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { EscapeHtmlPipe } from '../escape-html/escape-html.pipe';

/** Greets the customer by the time of day and by name. */
@Component({
  selector: 'nuvra-user-information',
  imports: [EscapeHtmlPipe, IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline
      size="h4"
      scheme="darkgrey"
      [margin]="false"
      [text]="'global.SALUTATIONS.' + greeting().toUpperCase() | translate"
    />
    @if (type() === 'default') {
      <nuvra-ui-headline scheme="turquoise" [margin]="false" [text]="username() | escapeHtml" />
    } @else {
      <div>
        <ion-skeleton-text animated />
        <ion-skeleton-text animated />
      </div>
    }
  `,
  styles: `
    /* as high before the headlines have loaded as after */
    :host {
      display: grid;
      grid-template: minmax(24px, auto) minmax(34px, auto) / minmax(0, 1fr);
      gap: 4px;
      overflow-wrap: anywhere;
    }

    ion-skeleton-text {
      width: 60%;
      height: 11px;
    }
  `,
  host: { 'data-test': 'greeting' },
})
export class UserInformationComponent {
  readonly greeting = input.required<'morning' | 'day' | 'evening'>();
  readonly username = input('');
  readonly type = input<'default' | 'placeholder'>('default');
}
