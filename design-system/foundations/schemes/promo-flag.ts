/*
 * Colours of a promotional flag, its corner and its text. Bordeaux is used wherever no scheme is
 * named.
 */
import type { Family } from './family';

/**
 * The corner is `-shade-1` of the background, but the two dark schemes take `-shade-2` of the base
 * colour: `nuvra-bordeaux-dark` goes with `nuvra-bordeaux-shade-2`, not with a shade of its own
 * name. Text is darkgrey on the three light backgrounds and white on the others.
 */
export const promoFlag = {
  schemes: {
    white: { backgroundColor: 'nuvra-white', cornerColor: 'nuvra-white-shade-1', textColor: 'nuvra-darkgrey' },
    ultralightgrey: {
      backgroundColor: 'nuvra-ultralightgrey',
      cornerColor: 'nuvra-ultralightgrey-shade-1',
      textColor: 'nuvra-darkgrey',
    },
    limeyellow: {
      backgroundColor: 'nuvra-limeyellow',
      cornerColor: 'nuvra-limeyellow-shade-1',
      textColor: 'nuvra-darkgrey',
    },
    turquoise: { backgroundColor: 'nuvra-turquoise', cornerColor: 'nuvra-turquoise-shade-1', textColor: 'nuvra-white' },
    red: { backgroundColor: 'nuvra-red', cornerColor: 'nuvra-red-shade-1', textColor: 'nuvra-white' },
    bordeaux: { backgroundColor: 'nuvra-bordeaux', cornerColor: 'nuvra-bordeaux-shade-1', textColor: 'nuvra-white' },
    bordeauxDark: {
      backgroundColor: 'nuvra-bordeaux-dark',
      cornerColor: 'nuvra-bordeaux-shade-2',
      textColor: 'nuvra-white',
    },
    turquoiseDark: {
      backgroundColor: 'nuvra-turquoise-dark',
      cornerColor: 'nuvra-turquoise-shade-2',
      textColor: 'nuvra-white',
    },
  },
  on: { default: 'bordeaux' },
} satisfies Family;
