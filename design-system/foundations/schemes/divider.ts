/*
 * Chooses between white, on turquoise, red and bordeaux, and darkgrey for the rest. The other six
 * colours come only from an explicit `scheme`.
 */
import type { Family } from './family';

export const divider = {
  schemes: {
    red: { color: 'nuvra-red' },
    turquoise: { color: 'nuvra-turquoise' },
    limeyellow: { color: 'nuvra-limeyellow' },
    bordeaux: { color: 'nuvra-bordeaux' },
    white: { color: 'nuvra-white' },
    ultralightgrey: { color: 'nuvra-ultralightgrey' },
    lightgrey: { color: 'nuvra-lightgrey' },
    darkgrey: { color: 'nuvra-darkgrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
