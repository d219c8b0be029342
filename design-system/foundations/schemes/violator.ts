/*
 * Text and background colours of a violator, black on every background by default.
 */
import type { Family } from './family';

/**
 * Text and background must come from the same colour name, as in `nuvra-red-font` on `nuvra-red`,
 * since each `-font` token belongs to one background.
 */
export const violator = {
  schemes: {
    red: { textColor: 'nuvra-red-font', backgroundColor: 'nuvra-red' },
    bordeaux: { textColor: 'nuvra-bordeaux-font', backgroundColor: 'nuvra-bordeaux' },
    limeyellow: { textColor: 'nuvra-limeyellow-font', backgroundColor: 'nuvra-limeyellow' },
    turquoise: { textColor: 'nuvra-turquoise-font', backgroundColor: 'nuvra-turquoise' },
    white: { textColor: 'nuvra-white-font', backgroundColor: 'nuvra-white' },
    black: { textColor: 'nuvra-black-font', backgroundColor: 'nuvra-black' },
  },
  on: { default: 'black' },
} satisfies Family;
