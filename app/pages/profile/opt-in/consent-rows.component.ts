import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import type { ContactPointType } from '../../../services/opt-in/consent';
import { TickedDirective, TypedDirective } from '../../../shell/form/typed.directive';
import { invalid, unchecked } from '../contact-lists';
import type { ConsentRows } from './consent-rows';
import { isGiven } from './consent-rules';

const flags = {
  EMAIL: 'showOptInEmail',
  LANDLINE: 'showOptInLandline',
  MOBILEPHONE: 'showOptInMobilephone',
  SMS: 'showOptInSms',
} as const;

/** For each channel a box to tick, and the address or number that the consent is for. */
@Component({
  selector: 'app-consent-rows',
  imports: [TickedDirective, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @for (row of shown(); track $index) {
      @let channel = row.contactPointType;
      <div class="stack" role="group" [attr.aria-label]="'OPT_IN.CHECK_BOX.' + channel | translate">
        <nuvra-ui-checkbox
          [label]="'OPT_IN.CHECK_BOX.' + channel | translate"
          [checked]="isGiven(row)"
          (ticked)="rows().toggleCheckbox($event, channel)"
        />
        <nuvra-ui-input
          [autocompleteKeyword]="channel === 'EMAIL' ? 'email' : 'tel'"
          clear-input-icon
          [type]="channel === 'EMAIL' ? 'email' : 'tel'"
          [label]="'OPT_IN.INPUT_FIELD.' + channel | translate"
          [disabled]="!isGiven(row)"
          [value]="row.value"
          [error]="messageOf(channel) | translate"
          (typed)="rows().debounceInputField($event, channel)"
        />
      </div>
    }
  `,
  styles: `
    :host {
      gap: var(--nuvra-margin);
    }
  `,
  host: { class: 'stack' },
})
export class ConsentRowsComponent {
  private readonly featureProvider = inject(FeatureProvider);
  readonly rows = input.required<ConsentRows>();
  protected readonly isGiven = isGiven;
  protected readonly shown = computed(() =>
    this.rows()
      .optInConsentPayload()
      .filter(({ contactPointType }) => this.featureProvider.features[flags[contactPointType]]),
  );

  protected messageOf(channel: ContactPointType): string {
    if (this.rows().inputIsValid()[channel] !== false) return '';
    if (this.rows().unanswered.has(channel)) return unchecked.message!;
    return channel === 'EMAIL' ? invalid.emails.message! : `OPT_IN.ERROR.${channel}`;
  }
}
