/*
 * Offers one scheme, so any background and any unknown `scheme` lead to white.
 */
import type { Family } from './family';

export const contextMenuItem = {
  schemes: {
    white: {
      itemBackgroundColor: 'nuvra-white',
      itemLabelColor: 'nuvra-white-font',
      itemIconActiveColor: 'nuvra-turquoise-dark',
    },
  },
  on: { default: 'white' },
} satisfies Family;
