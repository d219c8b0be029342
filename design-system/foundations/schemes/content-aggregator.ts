/*
 * Picks one colour, or none for the inverted schemes. Their `color` is named but undefined, so
 * `--color` is written as `none-given` and an outer one can't shine through.
 */
import type { Family } from './family';

export const contentAggregator = {
  schemes: {
    red: { color: 'nuvra-red' },
    redInverted: { color: undefined },
    bordeaux: { color: 'nuvra-bordeaux' },
    bordeauxInverted: { color: undefined },
    turquoise: { color: 'nuvra-turquoise' },
    turquoiseInverted: { color: undefined },
    darkgrey: { color: 'nuvra-darkgrey' },
  },
  on: {
    lightgrey: 'red',
    turquoise: 'turquoiseInverted',
    red: 'redInverted',
    bordeaux: 'bordeauxInverted',
    limeyellow: 'darkgrey',
    default: 'turquoise',
  },
} satisfies Family;
