import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay } from '../../services/general/dates';

/** A row of the postbox. It only shows: the page listens to taps on it. */
@Component({
  selector: 'nuvra-list-item',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (read()) {
      <span class="marker"></span>
    } @else {
      <span class="marker unread" role="img" [attr.aria-label]="'INBOX.TEXT.UNREAD_DOCUMENT' | translate"></span>
    }
    <div>
      <small>{{ day() }}</small>
      <div class="label" [class.bold]="!read()">{{ label() }}</div>
      <b [class]="secondaryLabelColor()">{{ secondaryLabel() }}</b>
    </div>
    @if (icon() === 'chevron_bold_right' || icon() === 'file_pdf') {
      <nuvra-ui-icon size="normal" aria-hidden="true" [name]="icon()" [scheme]="iconColor()" />
    }
  `,
  styleUrls: ['list-item.component.css', 'marker.css'],
})
export class ListItemComponent {
  readonly read = input<boolean | undefined>(false);
  readonly label = input<string>();
  readonly date = input<string | Date>();
  /** "chevron_bold_right" or "file_pdf". */
  readonly icon = input('chevron_bold_right');
  readonly iconColor = input('red');
  readonly secondaryLabel = input<string>();
  /** "turquoise" or "bordeaux"; with any other the line has the colour of the text. */
  readonly secondaryLabelColor = input('turquoise');
  protected readonly day = computed(() => {
    const date = this.date();
    return germanDay(date instanceof Date ? date.toJSON() : date);
  });
}
