/*
 * Pairs a background with its text colour. The two dark shades name `nuvra-white` directly, the
 * others use the `-font` token of their own colour. Nothing is derived from the surroundings:
 * without a valid `scheme` it is `turquoiseDark`.
 */
import type { Family } from './family';

export const contactLayer = {
  schemes: {
    turquoiseDark: { backgroundColor: 'nuvra-turquoise-dark', color: 'nuvra-white' },
    bordeauxDark: { backgroundColor: 'nuvra-bordeaux-dark', color: 'nuvra-white' },
    red: { backgroundColor: 'nuvra-red', color: 'nuvra-red-font' },
    turquoise: { backgroundColor: 'nuvra-turquoise', color: 'nuvra-turquoise-font' },
    limeyellow: { backgroundColor: 'nuvra-limeyellow', color: 'nuvra-limeyellow-font' },
    bordeaux: { backgroundColor: 'nuvra-bordeaux', color: 'nuvra-bordeaux-font' },
    white: { backgroundColor: 'nuvra-white', color: 'nuvra-white-font' },
    ultralightgrey: { backgroundColor: 'nuvra-ultralightgrey', color: 'nuvra-ultralightgrey-font' },
    lightgrey: { backgroundColor: 'nuvra-lightgrey', color: 'nuvra-lightgrey-font' },
  },
  on: { default: 'turquoiseDark' },
} satisfies Family;
