import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';

/** A card that leads on: the page listens to its clicks. */
@Component({
  selector: 'nuvra-card-light',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <button type="button">
      <span class="texts">
        <span class="title" [class.small]="fontSize() === 'small'">{{ title() }}</span>
        <span>{{ text() }}</span>
      </span>
      <nuvra-ui-icon name="chevron_bold_right" size="small" scheme="red" aria-hidden="true" />
    </button>
  `,
  styleUrl: 'card-light.component.css',
})
export class CardLightComponent {
  /** "small" makes the title smaller. */
  readonly fontSize = input('normal');
  readonly title = input('');
  readonly text = input('');
}
