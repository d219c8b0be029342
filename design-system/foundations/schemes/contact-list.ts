/*
 * Gives links the colour of the content, so only hovering sets them apart; white on turquoise, red
 * and bordeaux, else darkgrey.
 */
import type { Family } from './family';

export const contactList = {
  schemes: {
    white: { contentColor: 'nuvra-white', linkColor: 'nuvra-white', linkHoverColor: 'nuvra-white-opacity-85' },
    darkgrey: { contentColor: 'nuvra-darkgrey', linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey-active' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
