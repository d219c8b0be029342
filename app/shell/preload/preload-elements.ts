/** Fetches the code and the icons of the elements in this markup, which must be our own. Never fails. */
export async function preloadElements(markup: string): Promise<void> {
  // an element fetches its code when the first of its kind stands in the page
  const unseen = Object.assign(document.createElement('div'), { hidden: true, innerHTML: markup });
  document.body.append(unseen);
  await Promise.allSettled(
    [...unseen.children].map(async (element) => (element as HTMLNuvraUiIconElement).componentOnReady()),
  );
  unseen.remove();
}
