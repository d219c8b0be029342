/*
 * Sets the box off from its background: ultralightgrey on white, white on all others. The scheme
 * `red` is thus the default for lightgrey too. `progressCircleScheme` names the colour of the box,
 * so change both together.
 */
import type { Family } from './family';

export const filePreview = {
  schemes: {
    red: {
      textColor: 'nuvra-darkgrey',
      iconColor: 'nuvra-darkgrey',
      boxBackground: 'nuvra-white',
      fileIconColor: 'nuvra-middlegrey',
      descriptionColor: 'nuvra-middlegrey',
      previewCancelIconColor: 'nuvra-middlegrey',
      progressCircleScheme: 'white',
    },
    white: {
      textColor: 'nuvra-darkgrey',
      iconColor: 'nuvra-darkgrey',
      boxBackground: 'nuvra-ultralightgrey',
      fileIconColor: 'nuvra-middlegrey',
      descriptionColor: 'nuvra-middlegrey',
      previewCancelIconColor: 'nuvra-middlegrey',
      progressCircleScheme: 'ultralightgrey',
    },
  },
  on: { white: 'white', default: 'red' },
} satisfies Family;
