import { Component, inject } from '@angular/core';
import { NavigationError, Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { filter } from 'rxjs';
import { preloadDelay } from './preload-later';
import { preloadErrorSheet } from './shell/modals/preload-error-sheet';
import { followBackKey } from './shell/page/back-key';
import { keepFieldInSight } from './shell/page/field-in-sight';
import { focusPages } from './shell/page/focus-pages';
import { ignoreHeldEnter } from './shell/page/held-enter';
import { StartUp } from './start-up';

/** The frame of all pages. */
@Component({
  selector: 'app-root',
  standalone: false,
  template: `
    <ion-app outsideLinks>
      <ion-router-outlet id="root-outlet" (stackWillChange)="keepOnePage()" (activate)="removeFirstScreen()" />
    </ion-app>
  `,
})
export class AppComponent {
  private readonly startUp = inject(StartUp);
  private readonly nav = inject(NavController);

  constructor() {
    followBackKey();
    focusPages();
    ignoreHeldEnter();
    keepFieldInSight();
    // a page's code can be missing when the connection broke, or when the app was updated meanwhile
    inject(Router)
      .events.pipe(filter((event) => event instanceof NavigationError))
      .subscribe(({ error }) => this.startUp.reportMissingPage(error));
  }

  /**
   * Here each page takes the place of the one before: the login page lies neither over a customer's pages, where the next
   * one would find them, nor below. The kit forgets that it was told so when a guard leads elsewhere.
   */
  protected keepOnePage(): void {
    this.nav.setDirection('root');
  }

  /** The start page shows a still screen until the first page stands. */
  protected removeFirstScreen(): void {
    const firstScreen = document.getElementById('start');
    if (!firstScreen) return;
    firstScreen.remove();
    setTimeout(() => void preloadErrorSheet(), preloadDelay);
  }
}
