/*
 * Turns the keyboard's `willShow` events into a stream that begins with false and gives a late
 * subscriber the latest value at once.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { Keyboard } from '../../platform/keyboard';

/** Whether the on-screen keyboard is up. */
@Injectable({ providedIn: 'root' })
export class KeyboardService {
  private readonly visible = new BehaviorSubject(false);
  readonly keyboardVisible = this.visible.asObservable();

  constructor() {
    inject(Keyboard).willShow.subscribe((shown) => this.visible.next(shown));
  }
}
