import type { Localization } from '../../foundations/languages';

/** The name follows it, unless it has a place of its own. */
export const BusinesscardAuthorTexts: Localization<{ imageAltPrefix: string }> = {
  en: { imageAltPrefix: 'Image of' },
  de: { imageAltPrefix: 'Bild von' },
  sv: { imageAltPrefix: 'Bild av' },
  nl: { imageAltPrefix: 'Foto van' },
  it: { imageAltPrefix: 'Immagine di' },
  hu: { imageAltPrefix: '{0} képe' },
  da: { imageAltPrefix: 'Billede af' },
  fr: { imageAltPrefix: 'Image de' },
  es: { imageAltPrefix: 'Imagen de' },
  pl: { imageAltPrefix: 'Obraz' },
  ro: { imageAltPrefix: 'Imagine de' },
  hr: { imageAltPrefix: 'Slika od' },
  cs: { imageAltPrefix: 'Obrázek o' },
  sl: { imageAltPrefix: 'Slika' },
};
