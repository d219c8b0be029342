// For the elements of a first screen: their texts seldom hold markup, and the cleaner is larger than all of them.

let clean: ((markup: string) => string) | undefined;

/** For `componentWillRender` to return: drawing then waits for the cleaner, if this text needs it. */
export function fetchCleanerFor(text: string | null | undefined): Promise<void> | undefined {
  if (clean || !text?.includes('<')) return undefined;
  return import('./clean').then(
    (cleaner) => void (clean = cleaner.clean),
    (error) => console.error(error),
  );
}

/** As `clean`. Should the cleaner not have come, the words are shown without their tags. */
export function cleanOnDemand(markup: string | null | undefined): string {
  const text = markup ?? '';
  return clean ? clean(text) : text.replace(/<[^<>]*>/g, '').replaceAll('<', '&lt;');
}
