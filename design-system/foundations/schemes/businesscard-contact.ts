/*
 * Colours a card so that it stands out: red on white, white on every other background. Text is
 * white on the red, bordeaux and turquoise cards and darkgrey on the rest, and `mapsLink` follows
 * the text. Links on darkgrey text are red, but bordeaux on the two limeyellow cards.
 */
import type { Family } from './family';

/**
 * The remaining schemes have to be asked for by name. A shade around the card doesn't lead to
 * them: `nuvra-turquoise-dark` is cut to `turquoise`, which has no entry in `on`, so the card is
 * white. Custom properties are case-sensitive, and the role `textcolor` is written as
 * `--textcolor`.
 */
export const businesscardContact = {
  schemes: {
    white: {
      backgroundColor: 'nuvra-white',
      textcolor: 'nuvra-darkgrey',
      linkColor: 'nuvra-red',
      linkHoverColor: 'nuvra-red-active',
      mapsLink: 'nuvra-darkgrey',
    },
    red: {
      backgroundColor: 'nuvra-red',
      textcolor: 'nuvra-white',
      linkColor: 'nuvra-white',
      linkHoverColor: 'nuvra-white-opacity-85',
      mapsLink: 'nuvra-white',
    },
    limeyellow: {
      backgroundColor: 'nuvra-limeyellow',
      textcolor: 'nuvra-darkgrey',
      linkColor: 'nuvra-bordeaux',
      linkHoverColor: 'nuvra-bordeaux-active',
      mapsLink: 'nuvra-darkgrey',
    },
    limeyellowActive: {
      backgroundColor: 'nuvra-limeyellow-active',
      textcolor: 'nuvra-darkgrey',
      linkColor: 'nuvra-bordeaux',
      linkHoverColor: 'nuvra-bordeaux-active',
      mapsLink: 'nuvra-darkgrey',
    },
    ultralightgrey: {
      backgroundColor: 'nuvra-ultralightgrey',
      textcolor: 'nuvra-darkgrey',
      linkColor: 'nuvra-red',
      linkHoverColor: 'nuvra-red-active',
      mapsLink: 'nuvra-darkgrey',
    },
    lightgrey: {
      backgroundColor: 'nuvra-lightgrey',
      textcolor: 'nuvra-darkgrey',
      linkColor: 'nuvra-red',
      linkHoverColor: 'nuvra-red-active',
      mapsLink: 'nuvra-darkgrey',
    },
    bordeaux: {
      backgroundColor: 'nuvra-bordeaux',
      textcolor: 'nuvra-white',
      linkColor: 'nuvra-white',
      linkHoverColor: 'nuvra-white-opacity-85',
      mapsLink: 'nuvra-white',
    },
    bordeauxDark: {
      backgroundColor: 'nuvra-bordeaux-dark',
      textcolor: 'nuvra-white',
      linkColor: 'nuvra-white',
      linkHoverColor: 'nuvra-white-opacity-85',
      mapsLink: 'nuvra-white',
    },
    turquoise: {
      backgroundColor: 'nuvra-turquoise',
      textcolor: 'nuvra-white',
      linkColor: 'nuvra-white',
      linkHoverColor: 'nuvra-white-opacity-85',
      mapsLink: 'nuvra-white',
    },
    turquoiseDark: {
      backgroundColor: 'nuvra-turquoise-dark',
      textcolor: 'nuvra-white',
      linkColor: 'nuvra-white',
      linkHoverColor: 'nuvra-white-opacity-85',
      mapsLink: 'nuvra-white',
    },
  },
  on: { white: 'red', default: 'white' },
} satisfies Family;
