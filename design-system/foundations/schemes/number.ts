/*
 * Colours of a number and its value text, chosen by background.
 */
import type { Family } from './family';

/**
 * Both fields hold the same token in each scheme, so changing just one would split a number into
 * two colours.
 */
export const number = {
  schemes: {
    white: { color: 'nuvra-white', valueTextColor: 'nuvra-white' },
    darkgrey: { color: 'nuvra-darkgrey', valueTextColor: 'nuvra-darkgrey' },
    red: { color: 'nuvra-red', valueTextColor: 'nuvra-red' },
    bordeaux: { color: 'nuvra-bordeaux', valueTextColor: 'nuvra-bordeaux' },
    turquoise: { color: 'nuvra-turquoise', valueTextColor: 'nuvra-turquoise' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
