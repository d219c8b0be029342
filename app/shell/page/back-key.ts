import { inject } from '@angular/core';
import { NavController, Platform } from '@ionic/angular/common';
import { AppEvents } from '../../platform/app-events';
import { topSheet } from '../../services/general/navigation';

/** Android's back leads to the page below, else where the page's own arrow leads, and else out of the app. */
export function followBackKey(): void {
  const nav = inject(NavController);
  const app = inject(AppEvents);
  const goBack = async () => {
    // the kit closes a sheet by itself; below one that only an answer closes, nothing moves
    if (!topSheet() && ((await nav.pop()) || tapArrow())) return;
    await app.minimize();
  };
  inject(Platform).backButton.subscribeWithPriority(1, goBack); // in place of the kit's own, which has 0
}

function tapArrow(): boolean {
  const arrows = [...document.querySelectorAll<HTMLElement>('nuvra-back-button button')];
  const shown = arrows.find((arrow) => arrow.getClientRects().length > 0);
  shown?.click();
  return shown !== undefined;
}
