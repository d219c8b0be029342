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
      <div (click)="toggleNumberOfVisibleElements()">
        @if (visible() === initialNumberOfElementsToShow()) {
          <nuvra-ui-link
            scheme="turquoise"
            icon="chevron_small_down"
            [text]="'INBOX.TEXT.SHOW_MORE' | translate: { amountMoreMessages: more }"
          />
        } @else {
          <nuvra-ui-link scheme="turquoise" icon="chevron_small_up" [text]="'INBOX.TEXT.SHOW_LESS' | translate" />
        }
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
    this.visible.update((visible) => (visible === initial ? this.totalElements() : initial));
    this.toggleNumberOfElements.emit(this.visible());
  }
}
