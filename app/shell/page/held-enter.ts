/** A held Enter repeats, and would take several steps of a wizard at once. Only in a text that makes lines. */
export function ignoreHeldEnter(): void {
  const ignore = (event: KeyboardEvent) => {
    if (!event.repeat || event.key !== 'Enter' || event.composedPath()[0] instanceof HTMLTextAreaElement) return;
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('keydown', ignore, { capture: true });
}
