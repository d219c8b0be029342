import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-spinner.js';

/** Covers its element with a spinner while something is under way. */
@Directive({ selector: '[busy]', host: { style: 'position: relative' } })
export class BusyDirective {
  readonly busy = input<unknown>(false);

  constructor() {
    defineCustomElement();
    const overlay = document.createElement('div');
    overlay.className = 'busy-directive';
    overlay.append(document.createElement('ion-spinner'));
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.append(overlay);
    effect(() => (overlay.style.display = this.busy() === true ? 'flex' : 'none'));
  }
}
