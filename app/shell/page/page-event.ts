import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, type Observable } from 'rxjs';

/** Each time the calling page or sheet comes or goes. One that was left stays alive in its tab's history. */
export function pageEvent(name: `ionView${'Will' | 'Did'}${'Enter' | 'Leave'}`): Observable<Event> {
  return fromEvent(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, name).pipe(takeUntilDestroyed());
}
