/*
 * Tells success and error apart by colour except on turquoise, red and bordeaux, where all
 * messages are white. On limeyellow success turns from turquoise to darkgrey.
 */
import type { Family } from './family';

export const formMessage = {
  schemes: {
    standard: { infoColor: 'nuvra-darkgrey', successColor: 'nuvra-turquoise', errorColor: 'nuvra-bordeaux' },
    white: { infoColor: 'nuvra-white', successColor: 'nuvra-white', errorColor: 'nuvra-white' },
    darkgrey: { infoColor: 'nuvra-darkgrey', successColor: 'nuvra-darkgrey', errorColor: 'nuvra-bordeaux' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'darkgrey', default: 'standard' },
} satisfies Family;
