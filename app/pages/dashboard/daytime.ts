import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { setSalutation } from '../../services/general/dates';
import { pageEvent } from '../../shell/page/page-event';

const now = () => setSalutation(new Date());

/** The time of day when the calling page was last shown. */
export function daytime(): Signal<ReturnType<typeof now>> {
  return toSignal(pageEvent('ionViewWillEnter').pipe(map(now)), { initialValue: now() });
}
