/*
 * Keeps text and icon in one colour, white or darkgrey, and varies the highlight. The schemes for
 * limeyellow and bordeaux differ from `darkgrey` and `white` in that role alone.
 */
import type { Family } from './family';

export const bulletList = {
  schemes: {
    white: { textColor: 'nuvra-white', iconColor: 'nuvra-white', highlight: 'nuvra-limeyellow-75' },
    darkgrey: { textColor: 'nuvra-darkgrey', iconColor: 'nuvra-darkgrey', highlight: 'nuvra-red' },
    darkgreyOnLimeyellow: { textColor: 'nuvra-darkgrey', iconColor: 'nuvra-darkgrey', highlight: 'nuvra-bordeaux' },
    whiteOnBordeaux: { textColor: 'nuvra-white', iconColor: 'nuvra-white', highlight: 'nuvra-limeyellow' },
  },
  on: {
    turquoise: 'white',
    red: 'white',
    bordeaux: 'whiteOnBordeaux',
    limeyellow: 'darkgreyOnLimeyellow',
    default: 'darkgrey',
  },
} satisfies Family;
