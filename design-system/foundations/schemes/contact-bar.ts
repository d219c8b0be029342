/*
 * Stays white on every background; darkgrey has to be asked for. Content and hovered button share
 * the `-font` token of the container's colour.
 */
import type { Family } from './family';

export const contactBar = {
  schemes: {
    white: {
      containerColor: 'nuvra-white',
      itemHoverColor: 'nuvra-white-shade-1',
      innerContentColor: 'nuvra-white-font',
      buttonHoverColor: 'nuvra-white-font',
    },
    darkgrey: {
      containerColor: 'nuvra-darkgrey',
      itemHoverColor: 'nuvra-darkgrey-shade-1',
      innerContentColor: 'nuvra-darkgrey-font',
      buttonHoverColor: 'nuvra-darkgrey-font',
    },
  },
  on: { default: 'white' },
} satisfies Family;
