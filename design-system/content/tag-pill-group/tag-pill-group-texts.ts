/*
 * Holds the label of the button that stands for all tags, by language. The type annotation, unlike
 * a cast, lets the compiler check the entries against the languages that Localization expects.
 */
import type { Localization } from '../../foundations/languages';

export const TagPillGroupTexts: Localization<{ allButtonLabel: string }> = {
  en: { allButtonLabel: 'All' },
  de: { allButtonLabel: 'Alle' },
  sv: { allButtonLabel: 'Allt' },
  nl: { allButtonLabel: 'All' },
  it: { allButtonLabel: 'Tutti' },
  hu: { allButtonLabel: 'Mindegyik' },
  da: { allButtonLabel: 'Alle' },
  fr: { allButtonLabel: 'Tous' },
  es: { allButtonLabel: 'Todos' },
  pl: { allButtonLabel: 'Wszystkie' },
  ro: { allButtonLabel: 'Toate' },
  hr: { allButtonLabel: 'svi' },
  cs: { allButtonLabel: 'Všechno' },
  sl: { allButtonLabel: 'Vse' },
};
