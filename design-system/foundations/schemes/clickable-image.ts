/*
 * Names schemes for a button and a tooltip instead of colours; without the `nuvra-` prefix they
 * are written as plain words.
 */
import type { Family } from './family';

export const clickableImage = {
  schemes: {
    white: { buttonScheme: 'discreetDark', tooltipScheme: 'white' },
    turquoise: { buttonScheme: 'turquoise', tooltipScheme: 'turquoise' },
    red: { buttonScheme: 'red', tooltipScheme: 'red' },
    bordeaux: { buttonScheme: 'bordeaux', tooltipScheme: 'bordeaux' },
  },
  on: { default: 'turquoise' },
} satisfies Family;
