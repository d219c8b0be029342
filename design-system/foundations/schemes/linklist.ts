/*
 * Resting and hover colours for a list of links, chosen by background.
 */
import type { Family } from './family';

/**
 * White has no `-active` token here and fades on hover instead. Every value in `on` must be a key
 * of `schemes`; renaming bordeaux, for example, also means changing the limeyellow entry.
 */
export const linklist = {
  schemes: {
    red: { linklistColor: 'nuvra-red', linklistHoverColor: 'nuvra-red-active' },
    turquoise: { linklistColor: 'nuvra-turquoise', linklistHoverColor: 'nuvra-turquoise-active' },
    white: { linklistColor: 'nuvra-white', linklistHoverColor: 'nuvra-white-opacity-85' },
    bordeaux: { linklistColor: 'nuvra-bordeaux', linklistHoverColor: 'nuvra-bordeaux-active' },
    darkgrey: { linklistColor: 'nuvra-darkgrey', linklistHoverColor: 'nuvra-darkgrey-active' },
  },
  on: { turquoise: 'white', red: 'white', bordeaux: 'white', limeyellow: 'bordeaux', default: 'red' },
} satisfies Family;
