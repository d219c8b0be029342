import { Directive, ElementRef, inject, output } from '@angular/core';
import { defineCustomElement as defineRefresher } from '@ionic/core/components/ion-refresher.js';
import { defineCustomElement as defineContent } from '@ionic/core/components/ion-refresher-content.js';
import type { RefresherCustomEvent } from '@ionic/core/components';
import { chevronDown } from 'ionicons/icons';

/** Lets the customer pull a page's content area down to load it anew. */
@Directive({ selector: '[refresher]', host: { '(ionRefresh)': 'refresh($any($event))' } })
export class RefresherDirective {
  readonly onRefresh = output<RefresherCustomEvent>();

  constructor() {
    defineRefresher();
    defineContent();
    const refresher = document.createElement('ion-refresher');
    refresher.slot = 'fixed';
    refresher.pullMax = Infinity; // only letting go loads: past a limit, a finger that stays would load again and again
    refresher.append(Object.assign(document.createElement('ion-refresher-content'), { pullingIcon: chevronDown }));
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.append(refresher);
  }

  /** The page shows by itself that it is loading. */
  protected refresh(event: RefresherCustomEvent): void {
    this.onRefresh.emit(event);
    void event.target.complete();
  }
}
