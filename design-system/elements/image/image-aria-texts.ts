/*
 * Gives the image the link's label texts by spreading them per language, then again inside each
 * changed entry, so that replacing one text keeps its neighbours.
 */
import type { Localization } from '../../foundations/languages';
import { LinkAriaTexts, type LinkTexts } from '../link/link-aria-texts';

const { hu, it, sl } = LinkAriaTexts;

/** The link's, but for a few. */
export const ImageAriaTexts: Localization<{ ariaLabel: LinkTexts }> = {
  ...LinkAriaTexts,
  hu: { ariaLabel: { ...hu.ariaLabel, mail: 'E-mail küldése {0}' } },
  it: { ariaLabel: { ...it.ariaLabel, download: 'Scarica {0}' } },
  sl: { ariaLabel: { ...sl.ariaLabel, download: 'Prenesite {0}', default: 'Navigacija v {0}' } },
};
