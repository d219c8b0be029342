/*
 * Pairs a background with the `-font` token of the same colour. The surroundings don't matter:
 * without a valid `scheme` it is red.
 */
import type { Family } from './family';

export const bottomDrawer = {
  schemes: {
    red: { textColor: 'nuvra-red-font', backgroundColor: 'nuvra-red' },
    turquoise: { textColor: 'nuvra-turquoise-font', backgroundColor: 'nuvra-turquoise' },
    bordeaux: { textColor: 'nuvra-bordeaux-font', backgroundColor: 'nuvra-bordeaux' },
    limeyellow: { textColor: 'nuvra-limeyellow-font', backgroundColor: 'nuvra-limeyellow' },
  },
  on: { default: 'red' },
} satisfies Family;
