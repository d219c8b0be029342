/*
 * Picks white on turquoise, red and bordeaux, else darkgrey; hovering fades white but turns
 * darkgrey into its `-active` token.
 */
import type { Family } from './family';

export const breadcrumb = {
  schemes: {
    white: { contentColor: 'nuvra-white', contentHoverColor: 'nuvra-white-opacity-85' },
    darkgrey: { contentColor: 'nuvra-darkgrey', contentHoverColor: 'nuvra-darkgrey-active' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
