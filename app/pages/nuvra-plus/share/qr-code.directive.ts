/*
 * Redraws the canvas whenever the bound text changes, through an effect that reads the input.
 */
import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { encode } from 'uqr';

const width = 256;

/** Draws a text as a QR code. */
@Directive({ selector: 'canvas[qrCode]', host: { role: 'img' } })
export class QrCodeDirective {
  readonly qrCode = input.required<string>();

  constructor() {
    const canvas = inject<ElementRef<HTMLCanvasElement>>(ElementRef).nativeElement;
    effect(() => draw(canvas, this.qrCode()));
  }
}

function draw(canvas: HTMLCanvasElement, text: string): void {
  const { data, size } = encode(text, { ecc: 'M', border: 4 });
  // whole pixels, or grey seams would run between the modules
  const edge = (module: number) => Math.round((module * width) / size);
  // Setting the size also clears the canvas, so nothing of an earlier code remains.
  canvas.width = canvas.height = width;
  const context = canvas.getContext('2d')!;
  data.forEach((row, y) =>
    row.forEach((dark, x) => {
      context.fillStyle = dark ? 'black' : 'white';
      // Neighbours share a rounded edge, so widths vary but leave no gap: at size 29 the edges 0,
      // 9, 18, 26 give widths of 9, 9 and 8.
      context.fillRect(edge(x), edge(y), edge(x + 1) - edge(x), edge(y + 1) - edge(y));
    }),
  );
}
