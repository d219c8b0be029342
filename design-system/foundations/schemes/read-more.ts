/*
 * Colours of a read-more control: a ruler, the arrow on it and their hover states. Scheme names
 * give the ruler's colour first and the background second.
 */
import type { Family } from './family';

/**
 * The three darkgrey schemes for white and the greys hold equal values, so a change to one must be
 * copied to the others to keep them alike. Ultralightgrey has no entry in `on` and gets
 * `darkgreyOnWhite`, which looks the same for now. Both hover fields share one token in each
 * scheme, so button and ruler change together.
 */
export const readMore = {
  schemes: {
    darkgreyOnWhite: {
      rulerColor: 'nuvra-darkgrey',
      rulerButtonHoverColor: 'nuvra-red-active',
      rulerArrowColor: 'nuvra-white',
      rulerColorHover: 'nuvra-red-active',
    },
    darkgreyOnUltralightgrey: {
      rulerColor: 'nuvra-darkgrey',
      rulerButtonHoverColor: 'nuvra-red-active',
      rulerArrowColor: 'nuvra-white',
      rulerColorHover: 'nuvra-red-active',
    },
    darkgreyOnLightgrey: {
      rulerColor: 'nuvra-darkgrey',
      rulerButtonHoverColor: 'nuvra-red-active',
      rulerArrowColor: 'nuvra-white',
      rulerColorHover: 'nuvra-red-active',
    },
    whiteOnRed: {
      rulerColor: 'nuvra-white',
      rulerButtonHoverColor: 'nuvra-red-15',
      rulerArrowColor: 'nuvra-darkgrey',
      rulerColorHover: 'nuvra-red-15',
    },
    whiteOnBordeaux: {
      rulerColor: 'nuvra-white',
      rulerButtonHoverColor: 'nuvra-bordeaux-15',
      rulerArrowColor: 'nuvra-darkgrey',
      rulerColorHover: 'nuvra-bordeaux-15',
    },
    whiteOnTurquoise: {
      rulerColor: 'nuvra-white',
      rulerButtonHoverColor: 'nuvra-turquoise-15',
      rulerArrowColor: 'nuvra-darkgrey',
      rulerColorHover: 'nuvra-turquoise-15',
    },
    darkgreyOnLimeyellow: {
      rulerColor: 'nuvra-darkgrey',
      rulerButtonHoverColor: 'nuvra-bordeaux-active',
      rulerArrowColor: 'nuvra-white',
      rulerColorHover: 'nuvra-bordeaux-active',
    },
  },
  on: {
    lightgrey: 'darkgreyOnLightgrey',
    turquoise: 'whiteOnTurquoise',
    red: 'whiteOnRed',
    bordeaux: 'whiteOnBordeaux',
    limeyellow: 'darkgreyOnLimeyellow',
    default: 'darkgreyOnWhite',
  },
} satisfies Family;
