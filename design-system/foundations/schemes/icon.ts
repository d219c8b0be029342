/*
 * Gives an icon the same token at rest and in `iconFocusColor`, so a new colour has to be entered
 * twice. The background chooses only white or darkgrey, the latter on limeyellow too; the other
 * colours need an explicit `scheme`.
 */
import type { Family } from './family';

export const icon = {
  schemes: {
    white: { color: 'nuvra-white', iconFocusColor: 'nuvra-white' },
    red: { color: 'nuvra-red', iconFocusColor: 'nuvra-red' },
    turquoise: { color: 'nuvra-turquoise', iconFocusColor: 'nuvra-turquoise' },
    bordeaux: { color: 'nuvra-bordeaux', iconFocusColor: 'nuvra-bordeaux' },
    limeyellow: { color: 'nuvra-limeyellow', iconFocusColor: 'nuvra-limeyellow' },
    limeyellowLight: { color: 'nuvra-limeyellow-light', iconFocusColor: 'nuvra-limeyellow-light' },
    darkgrey: { color: 'nuvra-darkgrey', iconFocusColor: 'nuvra-darkgrey' },
    middlegrey: { color: 'nuvra-middlegrey', iconFocusColor: 'nuvra-middlegrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
