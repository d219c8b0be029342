/*
 * Colours for the header and content of an information layer on a map, the same on every
 * background.
 */
import type { Family } from './family';

/**
 * The header takes the `-active` variant of the content background, except in white, where it is
 * ultralightgrey. Text is darkgrey on white and limeyellow and white on the three darker colours.
 */
export const mapInfoLayer = {
  schemes: {
    white: {
      contentBackgroundColor: 'nuvra-white',
      contentColor: 'nuvra-darkgrey',
      headerBackgroundColor: 'nuvra-ultralightgrey',
    },
    limeyellow: {
      contentBackgroundColor: 'nuvra-limeyellow',
      contentColor: 'nuvra-darkgrey',
      headerBackgroundColor: 'nuvra-limeyellow-active',
    },
    red: {
      contentBackgroundColor: 'nuvra-red',
      contentColor: 'nuvra-white',
      headerBackgroundColor: 'nuvra-red-active',
    },
    bordeaux: {
      contentBackgroundColor: 'nuvra-bordeaux',
      contentColor: 'nuvra-white',
      headerBackgroundColor: 'nuvra-bordeaux-active',
    },
    turquoise: {
      contentBackgroundColor: 'nuvra-turquoise',
      contentColor: 'nuvra-white',
      headerBackgroundColor: 'nuvra-turquoise-active',
    },
  },
  on: { default: 'white' },
} satisfies Family;
