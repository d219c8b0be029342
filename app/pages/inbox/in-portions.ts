import { effect, linkedSignal, type Signal } from '@angular/core';

/** How many rows a slow phone draws without a noticeable pause. */
export const portion = 25;

/**
 * Of a long list's places those that are drawn by now, from the top: more with each frame, so that the phone answers
 * meanwhile. What is drawn stays when the list changes further down.
 */
export function inPortions(places: () => number[]): Signal<number[]> {
  const drawn = linkedSignal<number[], number[]>({
    source: places,
    computation: (all, previous) => withMore(all, previous?.value ?? []),
  });
  effect((onCleanup) => {
    if (drawn().length === places().length) return;
    const frame = requestAnimationFrame(() => drawn.update((before) => withMore(places(), before)));
    onCleanup(() => cancelAnimationFrame(frame));
  });
  return drawn.asReadonly();
}

function withMore(all: number[], drawn: number[]): number[] {
  const change = drawn.findIndex((place, index) => place !== all[index]);
  return all.slice(0, (change < 0 ? drawn.length : change) + portion);
}
