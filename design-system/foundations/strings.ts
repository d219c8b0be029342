/** "Seite {0} von {1}" with its values put in; one that is missing or empty leaves nothing. */
export const formatPlaceholders = (template: string | undefined, ...values: (string | number | undefined)[]): string =>
  (template ?? '').replace(/\{(\d+)\}/g, (_, position) => String(values[Number(position)] || ''));

/** The text up to its last blank at or before `length`, then the suffix. */
export const truncateAtWord = (text: string, length: number, suffix: string): string =>
  text.slice(0, Math.max(0, text.lastIndexOf(' ', length))) + suffix;

/** Markup cut at a word, with every tag closed. `length` counts the text, and roughly what its tags take. */
export function truncateHtml(markup: string, length: number): string {
  const taken = [/<[^>]+>/, /<\/[^>]+>/].map((tag) => {
    const first = markup.match(tag)?.[0];
    return first ? first.length * (markup.toLowerCase().split(first.toLowerCase()).length - 1) : 0;
  });
  const cut = truncateAtWord(markup, length + taken[0]! + taken[1]!, '')
    .replace(/[\r\n]/g, '')
    .replace(/<(\/|\/?[a-z][^>]*)$/i, '')
    .trim();
  if (!cut.includes('<')) return cut;
  const template = document.createElement('template');
  template.innerHTML = cut;
  return template.innerHTML;
}

/** Editors type a line's end as \n, in two characters. */
export const withLineBreaks = (markup: string | undefined): string | undefined => markup?.replaceAll('\\n', '<br />');

/** "a, b" → a and b. A page may leave out the blanks, or write a list. */
export const piecesOf = (list: string | null | undefined): string[] =>
  list
    ? String(list)
        .split(',')
        .map((piece) => piece.trim())
    : [];

export const stripTags = (markup: string): string => markup.replace(/<[^>]+(>|$)/g, '');

/** "https://www.example.de/a" → "example.de/a" */
export const stripProtocol = (address: string): string => address.replace(/^https?:\/\//i, '').replace(/^www\./i, '');

/** "turquoiseDark" → "TURQUOISE_DARK" */
export const toUpperSnake = (name: string): string => name.replace(/[ -]/g, '_').replace(/[A-Z]/g, '_$&').toUpperCase();

/** "turquoiseDark" → "turquoise-dark" */
export const toKebab = (name: string): string =>
  name
    .replace(/([\p{Ll}\d ])([^\p{Ll}\d ])/gu, '$1-$2')
    .replace(/-+/g, '-')
    .toLowerCase();

/** A random name, for elements that must refer to each other. */
export const randomId = (): string =>
  Array.from(crypto.getRandomValues(new Uint32Array(3)), (part) => part.toString(36)).join('');
