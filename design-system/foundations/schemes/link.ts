/*
 * Colours of a text link and of a maps link beside it, with the scheme that suits each background.
 */
import type { Family } from './family';

/**
 * The maps link doesn't follow the link colour: it is bright for turquoise and white, darkgrey for
 * the rest. No entry of `on` leads to the turquoise or darkgrey scheme, so those must be picked by
 * name.
 */
export const link = {
  schemes: {
    red: { contentColor: 'nuvra-red', contentHoverColor: 'nuvra-red-active', mapsLinkColor: 'nuvra-darkgrey' },
    turquoise: {
      contentColor: 'nuvra-turquoise',
      contentHoverColor: 'nuvra-turquoise-active',
      mapsLinkColor: 'nuvra-bright',
    },
    white: { contentColor: 'nuvra-white', contentHoverColor: 'nuvra-white-opacity-85', mapsLinkColor: 'nuvra-bright' },
    bordeaux: {
      contentColor: 'nuvra-bordeaux',
      contentHoverColor: 'nuvra-bordeaux-active',
      mapsLinkColor: 'nuvra-darkgrey',
    },
    darkgrey: {
      contentColor: 'nuvra-darkgrey',
      contentHoverColor: 'nuvra-darkgrey-active',
      mapsLinkColor: 'nuvra-darkgrey',
    },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
