/*
 * Falls to red unless the background is turquoise, red or bordeaux, which need white, or
 * limeyellow, which gets bordeaux.
 */
import type { Family } from './family';

export const headline = {
  schemes: {
    white: { color: 'nuvra-white' },
    red: { color: 'nuvra-red' },
    bordeaux: { color: 'nuvra-bordeaux' },
    turquoise: { color: 'nuvra-turquoise' },
    darkgrey: { color: 'nuvra-darkgrey' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
