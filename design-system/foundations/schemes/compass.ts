/*
 * Keeps the directions visible against what lies behind them: ultralightgrey on white, white on
 * anything else. The two schemes differ in `directionBackgroundColor` alone, so a change to
 * another role belongs in both. `tooltipScheme` is a scheme name, not a token.
 */
import type { Family } from './family';

export const compass = {
  schemes: {
    ultralightgrey: {
      directionBackgroundColor: 'nuvra-ultralightgrey',
      directionBackgroundSelectedColor: 'nuvra-turquoise',
      directionBackgroundSelectedHoverColor: 'nuvra-turquoise-active',
      iconColor: 'nuvra-darkgrey',
      iconHoverColor: 'nuvra-turquoise',
      iconSelectedColor: 'nuvra-white',
      errorMessageColor: 'nuvra-bordeaux',
      tooltipScheme: 'darkgrey',
    },
    white: {
      directionBackgroundColor: 'nuvra-white',
      directionBackgroundSelectedColor: 'nuvra-turquoise',
      directionBackgroundSelectedHoverColor: 'nuvra-turquoise-active',
      iconColor: 'nuvra-darkgrey',
      iconHoverColor: 'nuvra-turquoise',
      iconSelectedColor: 'nuvra-white',
      errorMessageColor: 'nuvra-bordeaux',
      tooltipScheme: 'darkgrey',
    },
  },
  on: { white: 'ultralightgrey', default: 'white' },
} satisfies Family;
