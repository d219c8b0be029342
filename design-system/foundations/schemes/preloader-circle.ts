/*
 * Colours of a circular preloader: the moving spinner and the fainter track under it.
 */
import type { Family } from './family';

/**
 * `colorful`, the default, holds the same two tokens as `red`, so a change to one doesn't reach
 * the other. Bordeaux and white tint the track with their own colour, the others with darkgrey.
 */
export const preloaderCircle = {
  schemes: {
    colorful: { spinnerColor: 'nuvra-red', trackColor: 'nuvra-darkgrey-opacity-5' },
    red: { spinnerColor: 'nuvra-red', trackColor: 'nuvra-darkgrey-opacity-5' },
    turquoise: { spinnerColor: 'nuvra-turquoise', trackColor: 'nuvra-darkgrey-opacity-5' },
    darkgrey: { spinnerColor: 'nuvra-darkgrey', trackColor: 'nuvra-darkgrey-opacity-10' },
    bordeaux: { spinnerColor: 'nuvra-bordeaux', trackColor: 'nuvra-bordeaux-opacity-30' },
    white: { spinnerColor: 'nuvra-white', trackColor: 'nuvra-white-opacity-20' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'darkgrey', default: 'colorful' },
} satisfies Family;
