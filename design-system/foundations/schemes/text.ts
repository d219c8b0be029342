/*
 * Text colour by background.
 */
import type { Family } from './family';

/**
 * The default is white, so a light background missing from `on` would get white text.
 */
export const text = {
  schemes: {
    white: { color: 'nuvra-white' },
    darkgrey: { color: 'nuvra-darkgrey' },
    red: { color: 'nuvra-red' },
  },
  on: {
    white: 'darkgrey',
    lightgrey: 'darkgrey',
    ultralightgrey: 'darkgrey',
    limeyellow: 'darkgrey',
    default: 'white',
  },
} satisfies Family;
