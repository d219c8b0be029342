/*
 * Colours of a preloader made of squares, chosen by background.
 */
import type { Family } from './family';

/**
 * Red and turquoise set middlegrey against the scheme colour; the other three use one token for
 * both fields, so nothing here tells the two apart.
 */
export const preloaderSquares = {
  schemes: {
    red: { color: 'nuvra-middlegrey', backgroundColor: 'nuvra-red' },
    turquoise: { color: 'nuvra-middlegrey', backgroundColor: 'nuvra-turquoise' },
    darkgrey: { color: 'nuvra-darkgrey', backgroundColor: 'nuvra-darkgrey' },
    bordeaux: { color: 'nuvra-bordeaux', backgroundColor: 'nuvra-bordeaux' },
    white: { color: 'nuvra-white', backgroundColor: 'nuvra-white' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'darkgrey', default: 'red' },
} satisfies Family;
