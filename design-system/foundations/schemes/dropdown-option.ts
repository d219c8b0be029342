/*
 * Offers one scheme for every background, with separate fills for an option at rest, hovered and
 * active.
 */
import type { Family } from './family';

export const dropdownOption = {
  schemes: {
    turquoise: {
      backgroundColor: 'nuvra-bright',
      backgroundColorHover: 'nuvra-ultralightgrey',
      backgroundColorActive: 'nuvra-turquoise-25',
      borderHoverColor: 'nuvra-turquoise',
      borderBottomColor: 'nuvra-lightgrey',
    },
  },
  on: { default: 'turquoise' },
} satisfies Family;
