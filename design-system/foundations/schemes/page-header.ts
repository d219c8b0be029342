/*
 * Colours of a page header: its text, its background and a wide and a narrow shade beside it. Red
 * is the scheme for every background.
 */
import type { Family } from './family';

/**
 * Red and bordeaux use each other as the wide shade, while turquoise, limeyellow and the two greys
 * use their own `-shade-1`. In white the wide shade equals the background, so only the narrow one
 * stands out. The narrow shade is a different colour from the background in every scheme; keep
 * that when adding one.
 */
export const pageHeader = {
  schemes: {
    red: {
      contentColor: 'nuvra-red-font',
      backgroundColor: 'nuvra-red',
      wideShade: 'nuvra-bordeaux',
      narrowShade: 'nuvra-turquoise',
    },
    turquoise: {
      contentColor: 'nuvra-turquoise-font',
      backgroundColor: 'nuvra-turquoise',
      wideShade: 'nuvra-turquoise-shade-1',
      narrowShade: 'nuvra-limeyellow',
    },
    bordeaux: {
      contentColor: 'nuvra-bordeaux-font',
      backgroundColor: 'nuvra-bordeaux',
      wideShade: 'nuvra-red',
      narrowShade: 'nuvra-limeyellow',
    },
    limeyellow: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-limeyellow',
      wideShade: 'nuvra-limeyellow-shade-1',
      narrowShade: 'nuvra-turquoise',
    },
    white: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-white',
      wideShade: 'nuvra-white',
      narrowShade: 'nuvra-red',
    },
    ultralightgrey: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-ultralightgrey',
      wideShade: 'nuvra-ultralightgrey-shade-1',
      narrowShade: 'nuvra-red',
    },
    lightgrey: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-lightgrey',
      wideShade: 'nuvra-lightgrey-shade-1',
      narrowShade: 'nuvra-red',
    },
  },
  on: { default: 'red' },
} satisfies Family;
