/*
 * Pairs a text colour with the one it takes on hover. A background leads only to `white` or
 * `darkgrey`; red, turquoise and bordeaux are worn only when `scheme` asks for them.
 */
import type { Family } from './family';

export const businesscardAuthor = {
  schemes: {
    white: { textColor: 'nuvra-white', textHoverColor: 'nuvra-white-opacity-85' },
    red: { textColor: 'nuvra-red', textHoverColor: 'nuvra-red-active' },
    turquoise: { textColor: 'nuvra-turquoise', textHoverColor: 'nuvra-red-active' },
    bordeaux: { textColor: 'nuvra-bordeaux', textHoverColor: 'nuvra-bordeaux-active' },
    darkgrey: { textColor: 'nuvra-darkgrey', textHoverColor: 'nuvra-darkgrey-active' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
