import { Injectable, signal } from '@angular/core';

/** Where the customer has put the chat button: the same on every screen, until the app ends. */
@Injectable({ providedIn: 'root' })
export class NuvraChatService {
  readonly horizontalPosition = signal<'start' | 'end'>('end');
  readonly verticalPosition = signal<'top' | 'center' | 'bottom'>('bottom');

  /** Takes the place that is nearest to where it was let go. */
  snap(x: number, y: number, width: number, height: number): void {
    const third = height / 3;
    this.horizontalPosition.set(x < width / 2 ? 'start' : 'end');
    this.verticalPosition.set(y > 0 && y < third ? 'top' : y > third && y < 2 * third ? 'center' : 'bottom');
  }
}
