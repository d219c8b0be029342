import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';

/** The page or sheet in which something was pressed last: on an iPhone a pressed button has no focus to tell by. */
let pressed: Element | null = null;
document.addEventListener('click', ({ target }) => (pressed = pageOf(target as Element)), { capture: true });

const pageOf = (element: Element) => element.closest('.ion-page');

/**
 * What a step of the page begins with. When the customer comes to it from another step it takes the focus: a screen
 * reader reads it, the keys go on from there, and a key that is still held takes no further step. Nor does the second of
 * two taps.
 */
@Directive({ selector: '[arrival]', host: { tabindex: '-1' } })
export class ArrivalDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    afterNextRender(async () => {
      ignoreTaps(this.host.closest('ion-content'));
      // an element can't take the focus before it is drawn
      await (this.host as Partial<HTMLNuvraUiHeadlineElement>).componentOnReady?.();
      const { activeElement: active } = document;
      const page = pageOf(this.host);
      const isOnPage = page?.contains(active) && !active?.matches('[role="main"]');
      if (isOnPage || active === document.body || page === pressed) this.host.focus({ preventScroll: true });
    });
  }
}

/** Until a double tap is over: what it was meant for has gone, and something else lies under the finger. */
function ignoreTaps(content: HTMLElement | null): void {
  if (!content) return;
  content.style.pointerEvents = 'none';
  setTimeout(() => (content.style.pointerEvents = ''), 400);
}
