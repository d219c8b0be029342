import { Directive, ElementRef, inject, output, signal } from '@angular/core';

export interface Point {
  x: number;
  y: number;
}

/** Pixels that a finger may slip during a tap. */
const slip = 8;

/** Keeps its element's centre under the finger that moves it, and tells a tap from a drag. */
@Directive({
  selector: '[drag]',
  exportAs: 'drag',
  host: {
    style: 'touch-action: none',
    '[style.translate]': 'offset()',
    '(pointerdown)': 'press($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'release()',
    '(pointercancel)': 'release()',
    '(click)': 'click($event)',
    // At the left edge the kit would take the drag for a swipe back.
    '(touchstart)': '$event.stopPropagation()',
  },
})
export class DragDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly tapped = output();
  readonly dropped = output<Point>();
  /** Where the finger is during a drag. */
  readonly finger = signal<Point | undefined>(undefined);
  protected readonly offset = signal<string | null>(null);
  private start?: { finger: Point; centre: Point };
  private dragged = false;

  protected press({ pointerId, isPrimary, clientX: x, clientY: y }: PointerEvent): void {
    if (!isPrimary) return;
    const { left, top, width, height } = this.host.getBoundingClientRect();
    this.start = { finger: { x, y }, centre: { x: left + width / 2, y: top + height / 2 } };
    this.dragged = false;
    this.host.setPointerCapture(pointerId);
  }

  protected move({ isPrimary, clientX: x, clientY: y }: PointerEvent): void {
    if (!this.start || !isPrimary) return;
    const { finger, centre } = this.start;
    this.dragged ||= Math.hypot(x - finger.x, y - finger.y) > slip;
    if (!this.dragged) return;
    this.finger.set({ x, y });
    this.offset.set(`${x - centre.x}px ${y - centre.y}px`);
  }

  protected release(): void {
    const finger = this.finger();
    this.start = undefined;
    this.finger.set(undefined);
    this.offset.set(null);
    if (finger) this.dropped.emit(finger);
  }

  /** A mouse ends a drag with a click; one from the keyboard has no count. */
  protected click({ detail }: MouseEvent): void {
    if (!this.dragged || detail === 0) this.tapped.emit();
  }
}
