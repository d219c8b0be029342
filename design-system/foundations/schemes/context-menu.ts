/*
 * Offers white alone: title and menu share a background, label and icon a font token.
 */
import type { Family } from './family';

export const contextMenu = {
  schemes: {
    white: {
      backgroundColor: 'nuvra-white',
      menuTitleBackgroundColor: 'nuvra-white',
      labelColor: 'nuvra-white-font',
      iconColor: 'nuvra-white-font',
    },
  },
  on: { default: 'white' },
} satisfies Family;
