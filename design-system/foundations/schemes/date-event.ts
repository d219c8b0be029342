/*
 * Draws the date white on turquoise, red and bordeaux, else darkgrey, with a paler left border.
 */
import type { Family } from './family';

export const dateEvent = {
  schemes: {
    white: { dateColor: 'nuvra-white', dateLeftBorder: 'nuvra-lightgrey' },
    darkgrey: { dateColor: 'nuvra-darkgrey', dateLeftBorder: 'nuvra-darkgrey-opacity-50' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
