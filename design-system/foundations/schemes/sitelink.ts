/*
 * Link colours of a sitelink at rest and on hover, chosen by background.
 */
import type { Family } from './family';

/**
 * The six schemes whose names start with white have equal values here and differ in name only. A
 * coloured background leads to the scheme of the same name, not to a white one as for plain links.
 * There the text changes from the `-font` token to white, or to darkgrey on limeyellow.
 */
export const sitelink = {
  schemes: {
    whiteRed: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    whiteRedOnLightgrey: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    whiteRedOnUltralightgrey: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    whiteTurquoise: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    whiteTurquoiseOnLightgrey: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    whiteTurquoiseOnUltralightgrey: { linkColor: 'nuvra-darkgrey', linkHoverColor: 'nuvra-darkgrey' },
    red: { linkColor: 'nuvra-red-font', linkHoverColor: 'nuvra-white' },
    turquoise: { linkColor: 'nuvra-turquoise-font', linkHoverColor: 'nuvra-white' },
    bordeaux: { linkColor: 'nuvra-bordeaux-font', linkHoverColor: 'nuvra-white' },
    limeyellow: { linkColor: 'nuvra-limeyellow-font', linkHoverColor: 'nuvra-darkgrey' },
  },
  on: {
    lightgrey: 'whiteRedOnLightgrey',
    ultralightgrey: 'whiteRedOnUltralightgrey',
    turquoise: 'turquoise',
    red: 'red',
    bordeaux: 'bordeaux',
    limeyellow: 'limeyellow',
    default: 'whiteRed',
  },
} satisfies Family;
