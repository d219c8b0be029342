import type { Localization } from '../../foundations/languages';

/** What a screen reader says of the button that leads below the stage. */
export const StageTexts: Localization<string> = {
  en: 'Scroll down',
  de: 'Nach unten scrollen',
  sv: 'Rulla ned',
  nl: 'Omlaag scrollen',
  it: 'Scorri verso il basso',
  hu: 'Görgetés lefelé',
  da: 'Rul ned',
  fr: 'Faire défiler vers le bas',
  es: 'Desplazarse hacia abajo',
  pl: 'Przewiń w dół',
  ro: 'Derulați în jos',
  hr: 'Pomakni prema dolje',
  cs: 'Posunout dolů',
  sl: 'Pomakni navzdol',
};
