import { Directive, ElementRef, inject, input } from '@angular/core';

/** Makes a block that a tap leads on from a link for keyboard and screen reader too, while it is true. */
@Directive({
  selector: '[tappable]',
  host: {
    '[attr.role]': "tappable() ? 'link' : null",
    '[attr.tabindex]': 'tappable() ? 0 : null',
    '[style.cursor]': "tappable() ? 'pointer' : null",
    '(keydown.enter)': 'click($event)',
  },
})
export class TappableDirective {
  readonly tappable = input.required<boolean>();
  private readonly host: HTMLElement = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** What stands inside has clicks of its own. */
  protected click(event: Event): void {
    if (event.target === this.host) this.host.click();
  }
}
