import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** What the customer gets for a consent. */
@Component({
  selector: 'app-opt-in-advantages',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="'OPT_IN.SUBTITLE' | translate" />
    @for (line of lines; track line.icon) {
      <div>
        <nuvra-ui-icon scheme="darkgrey" aria-hidden="true" [name]="line.icon" />
        {{ line.text | translate }}
      </div>
    }
  `,
  styles: `
    :host {
      gap: var(--nuvra-margin-small);
      background: var(--nuvra-limeyellow-50);
    }

    div {
      display: flex;
      align-items: center;
      gap: var(--nuvra-margin-small);
    }
  `,
  host: { class: 'panel stack' },
})
export class AdvantagesComponent {
  protected readonly lines = [
    { icon: 'save_2', text: 'OPT_IN.BULLETS.DEALS' },
    { icon: 'notification_outline', text: 'OPT_IN.BULLETS.NEWS' },
    { icon: 'gift', text: 'OPT_IN.BULLETS.RAFFLE' },
  ];
}
