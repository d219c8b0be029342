/*
 * Colours of rich text: paragraphs, sublines and block quotes.
 */
import type { Family } from './family';

/**
 * Only the subline carries the accent; paragraphs and quotes stay darkgrey. White is the
 * exception, with all three in white, because `on` uses it for the backgrounds turquoise, red and
 * bordeaux.
 */
export const rteRenderer = {
  schemes: {
    bordeaux: { paragraphColor: 'nuvra-darkgrey', sublineColor: 'nuvra-bordeaux', blockquoteColor: 'nuvra-darkgrey' },
    red: { paragraphColor: 'nuvra-darkgrey', sublineColor: 'nuvra-red', blockquoteColor: 'nuvra-darkgrey' },
    darkgrey: { paragraphColor: 'nuvra-darkgrey', sublineColor: 'nuvra-darkgrey', blockquoteColor: 'nuvra-darkgrey' },
    turquoise: { paragraphColor: 'nuvra-darkgrey', sublineColor: 'nuvra-turquoise', blockquoteColor: 'nuvra-darkgrey' },
    white: { paragraphColor: 'nuvra-white', sublineColor: 'nuvra-white', blockquoteColor: 'nuvra-white' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
