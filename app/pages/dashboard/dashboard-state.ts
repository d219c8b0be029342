import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { setSalutation } from '../../services/general/dates';
import { FileService } from '../../services/general/file.service';
import { pageEvent } from '../../shell/page/page-event';

/** The time of day when the calling page was last shown. */
export function daytime(): Signal<ReturnType<typeof setSalutation>> {
  const now = () => setSalutation(new Date());
  return toSignal(pageEvent('ionViewWillEnter').pipe(map(now)), { initialValue: now() });
}

/** Whether an invoice is being fetched. */
export function downloading(): Signal<boolean> {
  return toSignal(inject(FileService).download.pipe(map(({ status }) => status === 'PENDING')), { requireSync: true });
}
