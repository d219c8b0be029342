/*
 * Sets only the text colour: white on turquoise, red and bordeaux, darkgrey elsewhere, limeyellow
 * included.
 */
import type { Family } from './family';

export const bulletListDeprecated = {
  schemes: {
    white: { textColor: 'nuvra-white' },
    darkgrey: { textColor: 'nuvra-darkgrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
