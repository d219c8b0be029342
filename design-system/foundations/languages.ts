import { parentOf } from './dom';

export type SupportedLanguage =
  | 'en'
  | 'de'
  | 'sv'
  | 'nl'
  | 'it'
  | 'hu'
  | 'da'
  | 'fr'
  | 'es'
  | 'pl'
  | 'ro'
  | 'hr'
  | 'cs'
  | 'sl';

/** An element's texts in every language. */
export type Localization<T> = Readonly<Record<SupportedLanguage, T>>;

/** An element's texts in the language of the page around it; English when that is none of ours. */
export function currentLocalization<T>(host: Element, localization: Localization<T>): T {
  let node: Node | null = host;
  while (node && !(node instanceof Element && node.hasAttribute('lang'))) node = parentOf(node);
  const language = (node as Element | null)?.getAttribute('lang')!.split('-')[0];
  return localization[Object.hasOwn(localization, language ?? '') ? (language as SupportedLanguage) : 'en'];
}
