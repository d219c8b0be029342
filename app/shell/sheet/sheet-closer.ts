import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonModalToken, NavController } from '@ionic/angular/common';
import { previousPage } from '../../services/general/navigation';

/** Closes the calling sheet and no other; where it stands as a page of its own, the page before comes back. */
export function sheetCloser<Result = never>(): (result?: Result) => Promise<unknown> {
  const sheet = inject(IonModalToken, { optional: true });
  if (sheet) {
    let closing: Promise<unknown> | undefined;
    return (result) => (closing ??= sheet.dismiss(result));
  }
  const nav = inject(NavController);
  const router = inject(Router);
  return () => nav.navigateBack(previousPage(router));
}
