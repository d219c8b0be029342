import type { Localization } from '../../foundations/languages';
import { LinkAriaTexts, type LinkTexts } from '../link/link-aria-texts';

const { hu, it, nl, sl } = LinkAriaTexts;

/** The link's, but for a few. */
export const ButtonAriaTexts: Localization<{ ariaLabel: LinkTexts }> = {
  ...LinkAriaTexts,
  hu: { ariaLabel: { ...hu.ariaLabel, download: 'Letöltés {0}' } },
  it: { ariaLabel: { ...it.ariaLabel, download: 'Scarica {0}' } },
  nl: { ariaLabel: { ...nl.ariaLabel, mail: 'Stuur een e-mail naar {0}' } },
  sl: { ariaLabel: { ...sl.ariaLabel, default: 'Navigacija v {0}' } },
};
