/*
 * Colours of an info icon at rest, under the pointer and in focus, with a choice of scheme for
 * each background.
 */
import type { Family } from './family';

/**
 * Keys of `on` name backgrounds and its values name schemes, so `turquoise: 'white'` puts a white
 * icon on turquoise. Limeyellow isn't listed and falls to `default`, darkgrey. Focus repeats the
 * resting colour in every scheme, so change both together.
 */
export const infoIcon = {
  schemes: {
    red: { iconColor: 'nuvra-red', iconHoverColor: 'nuvra-red-active', iconFocusColor: 'nuvra-red' },
    white: { iconColor: 'nuvra-white', iconHoverColor: 'nuvra-white-opacity-80', iconFocusColor: 'nuvra-white' },
    turquoise: {
      iconColor: 'nuvra-turquoise',
      iconHoverColor: 'nuvra-turquoise-active',
      iconFocusColor: 'nuvra-turquoise',
    },
    bordeaux: {
      iconColor: 'nuvra-bordeaux',
      iconHoverColor: 'nuvra-bordeaux-active',
      iconFocusColor: 'nuvra-bordeaux',
    },
    darkgrey: {
      iconColor: 'nuvra-darkgrey',
      iconHoverColor: 'nuvra-middlegrey-active',
      iconFocusColor: 'nuvra-darkgrey',
    },
    middlegrey: {
      iconColor: 'nuvra-middlegrey',
      iconHoverColor: 'nuvra-middlegrey-active',
      iconFocusColor: 'nuvra-middlegrey',
    },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', default: 'darkgrey' },
} satisfies Family;
