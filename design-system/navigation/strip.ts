/** Slides the bar under an entry. */
export function underline(bar: HTMLElement | undefined, entries: HTMLElement[], entry: HTMLElement | undefined): void {
  // Without an entry the bar stays where it is.
  if (!bar || !entry) return;
  // Both edges move together when the strip scrolls, so their difference does not: 140 less 20
  // gives 120px.
  const left = entry.getBoundingClientRect().left - entries[0]!.getBoundingClientRect().left;
  Object.assign(bar.style, { width: `${entry.offsetWidth}px`, left: `${left}px` });
}
