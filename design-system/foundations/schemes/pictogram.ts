/*
 * The single colour of a pictogram, chosen by background.
 */
import type { Family } from './family';

/**
 * Red is the default, but limeyellow gets bordeaux; turquoise, limeyellow and both greys are
 * reached by name only.
 */
export const pictogram = {
  schemes: {
    white: { color: 'nuvra-white' },
    red: { color: 'nuvra-red' },
    turquoise: { color: 'nuvra-turquoise' },
    bordeaux: { color: 'nuvra-bordeaux' },
    limeyellow: { color: 'nuvra-limeyellow' },
    darkgrey: { color: 'nuvra-darkgrey' },
    middlegrey: { color: 'nuvra-middlegrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
