import { signal } from '@angular/core';

/** What a phone's body text has when it leaves the factory, and what the app's sizes are meant for. */
const usual = 17;

/** Texts are so large that what stands still around a page must leave it room. */
export const largeText = signal(false);

/**
 * Lets all texts be as large as the phone's owner wants them, up to twice their size. Android enlarges those of a web
 * view by itself; an iPhone only tells through a font of its own, and the body passes the factor on to every element.
 * `--nuvra-text-scale` and the classes are for what has to make room. Nothing shrinks: an iPhone zooms into fields with small text.
 */
export function followTextSize(): void {
  const probe = document.createElement('div');
  probe.className = 'text-size-probe';
  probe.ariaHidden = 'true';
  probe.textContent = 'A';
  document.documentElement.append(probe); // the body's factor would grow by itself
  const tellsByFont = CSS.supports('font', '-apple-system-body');
  let scale = 1;
  // what stands still at the edges grows with the text, and what scrolls between needs room too
  const measureWindow = () => document.documentElement.classList.toggle('low-window', innerHeight < 300 + 200 * scale);
  addEventListener('resize', measureWindow);
  new ResizeObserver(([entry]) => {
    scale = Math.min(Math.max(entry!.contentRect.height / usual, 1), 2);
    measureWindow();
    document.documentElement.style.setProperty('--nuvra-text-scale', `${scale}`);
    largeText.set(scale > 1.1);
    document.documentElement.classList.toggle('large-text', largeText());
    if (tellsByFont) document.body.style.setProperty('-webkit-text-size-adjust', `${scale * 100}%`);
  }).observe(probe);
}
