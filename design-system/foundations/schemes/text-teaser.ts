/*
 * Colours of a text teaser: a box with content and a value text that stands out in it.
 */
import type { Family } from './family';

/**
 * All backgrounds listed in `on` get a white box. White itself isn't listed, so it falls to
 * ultralightgrey, since a white box would not show there. The value text is red on white and the
 * greys, bordeaux on limeyellow and white on the darker colours. The dark and active variants keep
 * the text colours of their base scheme and change the background only; they are reached by name.
 */
export const textTeaser = {
  schemes: {
    white: { valueTextColor: 'nuvra-red', contentColor: 'nuvra-darkgrey', contentBackgroundColor: 'nuvra-white' },
    ultralightgrey: {
      valueTextColor: 'nuvra-red',
      contentColor: 'nuvra-darkgrey',
      contentBackgroundColor: 'nuvra-ultralightgrey',
    },
    lightgrey: {
      valueTextColor: 'nuvra-red',
      contentColor: 'nuvra-darkgrey',
      contentBackgroundColor: 'nuvra-lightgrey',
    },
    red: { valueTextColor: 'nuvra-white', contentColor: 'nuvra-white', contentBackgroundColor: 'nuvra-red' },
    limeyellow: {
      valueTextColor: 'nuvra-bordeaux',
      contentColor: 'nuvra-darkgrey',
      contentBackgroundColor: 'nuvra-limeyellow',
    },
    bordeaux: { valueTextColor: 'nuvra-white', contentColor: 'nuvra-white', contentBackgroundColor: 'nuvra-bordeaux' },
    turquoise: {
      valueTextColor: 'nuvra-white',
      contentColor: 'nuvra-white',
      contentBackgroundColor: 'nuvra-turquoise',
    },
    turquoiseDark: {
      valueTextColor: 'nuvra-white',
      contentColor: 'nuvra-white',
      contentBackgroundColor: 'nuvra-turquoise-dark',
    },
    bordeauxDark: {
      valueTextColor: 'nuvra-white',
      contentColor: 'nuvra-white',
      contentBackgroundColor: 'nuvra-bordeaux-dark',
    },
    limeyellowActive: {
      valueTextColor: 'nuvra-bordeaux',
      contentColor: 'nuvra-darkgrey',
      contentBackgroundColor: 'nuvra-limeyellow-active',
    },
  },
  on: {
    lightgrey: 'white',
    ultralightgrey: 'white',
    turquoise: 'white',
    red: 'white',
    bordeaux: 'white',
    limeyellow: 'white',
    default: 'ultralightgrey',
  },
} satisfies Family;
