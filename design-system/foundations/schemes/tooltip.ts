/*
 * Background and content colours of a tooltip, darkgrey on every background unless a scheme is
 * named.
 */
import type { Family } from './family';

/**
 * Content takes the `-font` token of the background's own name. The two dark variants use plain
 * white instead, so follow them, not the base schemes, when adding another dark one.
 */
export const tooltip = {
  schemes: {
    darkgrey: { backgroundColor: 'nuvra-darkgrey', innerContentColor: 'nuvra-darkgrey-font' },
    ultralightgrey: { backgroundColor: 'nuvra-ultralightgrey', innerContentColor: 'nuvra-ultralightgrey-font' },
    white: { backgroundColor: 'nuvra-white', innerContentColor: 'nuvra-white-font' },
    turquoise: { backgroundColor: 'nuvra-turquoise', innerContentColor: 'nuvra-turquoise-font' },
    turquoiseDark: { backgroundColor: 'nuvra-turquoise-dark', innerContentColor: 'nuvra-white' },
    red: { backgroundColor: 'nuvra-red', innerContentColor: 'nuvra-red-font' },
    bordeaux: { backgroundColor: 'nuvra-bordeaux', innerContentColor: 'nuvra-bordeaux-font' },
    bordeauxDark: { backgroundColor: 'nuvra-bordeaux-dark', innerContentColor: 'nuvra-white' },
  },
  on: { default: 'darkgrey' },
} satisfies Family;
