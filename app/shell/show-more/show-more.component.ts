/*
 * Shows a link that switches between a list's initial and full length. It doesn't touch the list:
 * a tap changes `visible` and emits the new count, by which the page can cut its list. A new value
 * of `numberOfVisibleElements` replaces what the taps have set.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Lengthens and shortens the list above it. */
@Component({
  selector: 'show-more',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let more = totalElements() - initialNumberOfElementsToShow();
    @if (more > 0) {
      @let short = visible() === initialNumberOfElementsToShow();
      <!-- one link for both: another one would not have the focus -->
      <div (click)="toggleNumberOfVisibleElements()">
        <nuvra-ui-link
          scheme="turquoise"
          [icon]="short ? 'chevron_small_down' : 'chevron_small_up'"
          [text]="'INBOX.TEXT.' + (short ? 'SHOW_MORE' : 'SHOW_LESS') | translate: { amountMoreMessages: more }"
        />
      </div>
    }
  `,
  styles: ':host { display: block; cursor: pointer; }',
})
export class ShowMoreComponent {
  readonly totalElements = input.required<number>();
  readonly initialNumberOfElementsToShow = input.required<number>();
  readonly numberOfVisibleElements = input.required<number>();
  readonly toggleNumberOfElements = output<number>();
  /** Kept here too, for a page that doesn't hand it back. */
  protected readonly visible = linkedSignal(() => this.numberOfVisibleElements());

  protected toggleNumberOfVisibleElements(): void {
    const initial = this.initialNumberOfElementsToShow();
    // With 10 in total and 3 at first, 3 becomes 10, and any other count, such as 10 or 7, becomes
    // 3.
    this.visible.update((visible) => (visible === initial ? this.totalElements() : initial));
    // After the update, as it emits the new count.
    this.toggleNumberOfElements.emit(this.visible());
  }
}
