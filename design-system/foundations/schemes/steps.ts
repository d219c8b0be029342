/*
 * Colours of the separators between steps, for those that are active and those that aren't.
 */
import type { Family } from './family';

/**
 * Some schemes hold undefined for both colours, so code that picks one by name must cope with a
 * missing value; every scheme that `on` leads to has both. The inactive colour follows the
 * background, not the active colour: `redOnLightgrey` pairs red with `nuvra-lightgrey-25`.
 * Ultralightgrey isn't listed in `on` and so gets turquoise.
 */
export const steps = {
  schemes: {
    turquoise: { activeSeparatorColor: 'nuvra-turquoise', inactiveSeparatorColor: 'nuvra-darkgrey-25' },
    whiteOnRed: { activeSeparatorColor: 'nuvra-white', inactiveSeparatorColor: 'nuvra-red-25' },
    whiteOnBordeaux: { activeSeparatorColor: 'nuvra-white', inactiveSeparatorColor: 'nuvra-bordeaux-25' },
    whiteOnTurquoise: { activeSeparatorColor: 'nuvra-white', inactiveSeparatorColor: 'nuvra-turquoise-25' },
    whiteOnLimeyellow: { activeSeparatorColor: 'nuvra-white', inactiveSeparatorColor: 'nuvra-limeyellow-25' },
    redOnLightgrey: { activeSeparatorColor: 'nuvra-red', inactiveSeparatorColor: 'nuvra-lightgrey-25' },
    greyOnLimeyellow: { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined },
    turquoiseOnUltralightgrey: { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined },
    turquoiseOnLightgrey: { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined },
    redOnWhite: { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined },
    redOnUltralightgrey: { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined },
  },
  on: {
    lightgrey: 'redOnLightgrey',
    turquoise: 'whiteOnTurquoise',
    red: 'whiteOnRed',
    bordeaux: 'whiteOnBordeaux',
    limeyellow: 'whiteOnLimeyellow',
    default: 'turquoise',
  },
} satisfies Family;
