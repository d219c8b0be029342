import { computed, Directive, effect, ElementRef, inject, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-spinner.js';

/** Covers its element with a spinner while something is under way. */
@Directive({ selector: '[busy]', host: { style: 'position: relative', '[attr.aria-busy]': 'covered()' } })
export class BusyDirective {
  readonly busy = input<unknown>(false);
  protected readonly covered = computed(() => this.busy() === true);

  constructor() {
    defineCustomElement();
    const overlay = document.createElement('div');
    overlay.className = 'busy-directive';
    overlay.ariaHidden = 'true'; // a screen reader is told by the host
    overlay.append(document.createElement('ion-spinner'));
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.append(overlay);
    effect(() => (overlay.style.display = this.covered() ? 'flex' : 'none'));
  }
}
