/*
 * Colours the content white on turquoise, red and bordeaux, and darkgrey on any other background.
 */
import type { Family } from './family';

export const badge = {
  schemes: {
    white: { contentColor: 'nuvra-white' },
    darkgrey: { contentColor: 'nuvra-darkgrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
