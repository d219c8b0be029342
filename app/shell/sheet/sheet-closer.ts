import { ElementRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { previousPage } from '../../services/general/helper.service';

/** Closes the calling sheet; where it stands as a page of its own, the page before comes back. */
export function sheetCloser(): () => Promise<unknown> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const nav = inject(NavController);
  const router = inject(Router);
  return () => host.closest('ion-modal')?.dismiss() ?? nav.navigateBack(previousPage(router));
}
