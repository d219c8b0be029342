import { copyOf } from '../foundations/children';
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

/**
 * What shows in place of a slot when one of the elements in it holds more than `limit` characters: copies with shortened
 * texts, since those of the page are not ours to cut.
 */
export function shortCopies(elements: Element[], limit: number): ReturnType<typeof copyOf>[] | undefined {
  const shortened = elements.map(({ innerHTML }) => shortenMarkup(innerHTML, limit));
  if (elements.every(({ innerHTML }, index) => innerHTML === shortened[index])) return undefined;
  return elements.map((element, index) => copyOf(element, { innerHTML: shortened[index] }));
}
