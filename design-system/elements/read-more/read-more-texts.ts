/*
 * Holds the two button labels of the read-more element in fourteen languages. The element picks
 * one pair when it loads, and a label set on the element itself goes before these.
 */
import type { Localization } from '../../foundations/languages';

/**
 * The element starts out with the en pair, so that key has to stay. The spec finds its buttons by
 * the German labels, and by the word lesen that both share, so a change to them must be made there
 * too.
 */
export const ReadMoreTexts: Localization<{ readMoreButtonLabel: string; readLessButtonLabel: string }> = {
  en: { readMoreButtonLabel: 'Read More', readLessButtonLabel: 'Read Less' },
  de: { readMoreButtonLabel: 'Mehr lesen', readLessButtonLabel: 'Weniger lesen' },
  sv: { readMoreButtonLabel: 'Visa mer', readLessButtonLabel: 'Visa mindre' },
  nl: { readMoreButtonLabel: 'Meer lezen', readLessButtonLabel: 'Lees minder' },
  it: { readMoreButtonLabel: 'Leggi tutto', readLessButtonLabel: 'Leggi meno' },
  hu: { readMoreButtonLabel: 'Mutass többet', readLessButtonLabel: 'Mutass kevesebbet' },
  da: { readMoreButtonLabel: 'Læs mere', readLessButtonLabel: 'Læs mindre' },
  fr: { readMoreButtonLabel: 'En savoir plus', readLessButtonLabel: 'Lire moins' },
  es: { readMoreButtonLabel: 'Leer más', readLessButtonLabel: 'Leer menos' },
  pl: { readMoreButtonLabel: 'Czytaj więcej', readLessButtonLabel: 'Czytaj mniej' },
  ro: { readMoreButtonLabel: 'Citește mai mult', readLessButtonLabel: 'Citește mai puțin' },
  hr: { readMoreButtonLabel: 'Čitaj više', readLessButtonLabel: 'Čitaj manje' },
  cs: { readMoreButtonLabel: 'Přečtěte si více', readLessButtonLabel: 'Přečtěte si méně' },
  sl: { readMoreButtonLabel: 'Preberi več', readLessButtonLabel: 'Preberi manj' },
};
