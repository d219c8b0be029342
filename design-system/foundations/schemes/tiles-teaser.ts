/*
 * Colours of a teaser tile at rest and on hover, white by default.
 */
import type { Family } from './family';

/**
 * `hoverColor` must suit the hover background, not the resting one. White has no `-active` token
 * here, so it turns ultralightgrey with red on it; limeyellow takes bordeaux instead of its
 * `-font` token.
 */
export const tilesTeaser = {
  schemes: {
    red: { backgroundColor: 'nuvra-red', hoverBackgroundColor: 'nuvra-red-active', hoverColor: 'nuvra-red-font' },
    white: { backgroundColor: 'nuvra-white', hoverBackgroundColor: 'nuvra-ultralightgrey', hoverColor: 'nuvra-red' },
    bordeaux: {
      backgroundColor: 'nuvra-bordeaux',
      hoverBackgroundColor: 'nuvra-bordeaux-active',
      hoverColor: 'nuvra-bordeaux-font',
    },
    turquoise: {
      backgroundColor: 'nuvra-turquoise',
      hoverBackgroundColor: 'nuvra-turquoise-active',
      hoverColor: 'nuvra-turquoise-font',
    },
    limeyellow: {
      backgroundColor: 'nuvra-limeyellow',
      hoverBackgroundColor: 'nuvra-limeyellow-active',
      hoverColor: 'nuvra-bordeaux',
    },
  },
  on: { default: 'white' },
} satisfies Family;
