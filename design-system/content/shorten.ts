import { stripTags, truncateAtWord } from '../foundations/strings';

const dots = '...';

/** Plain text of at most `limit` characters, and dots if words had to go. */
export const shortenText = (text: string, limit: number): string =>
  text.length > limit ? truncateAtWord(text, limit, dots) : text;

/** Cuts at a position that counts the tags too. */
function cutMarkup(markup: string, limit: number): string {
  // the parser drops a tag that was cut in two, and closes those left open
  const template = document.createElement('template');
  template.innerHTML = truncateAtWord(markup, limit, '');
  return template.innerHTML.trimEnd();
}

/** Markup whose text is longer than `limit`, cut and followed by dots; any other as it is. */
export const shortenMarkup = (markup: string, limit: number, cut = cutMarkup): string =>
  stripTags(markup).length > limit ? cut(markup, limit) + dots : markup;

const originals = new WeakMap<Element, string>();

/** What the page wrote into an element, whether or not it was shortened since. */
export const originalContent = (element: Element): string => originals.get(element) ?? element.innerHTML;

/** Shortens what an element holds, always from the original: a second call loses no word, a higher limit brings words back. */
export function shortenContent(element: Element, limit: number): void {
  const original = originalContent(element);
  const shortened = shortenMarkup(original, limit);
  if (shortened === original && !originals.has(element)) return;
  originals.set(element, original);
  if (element.innerHTML !== shortened) element.innerHTML = shortened;
}
