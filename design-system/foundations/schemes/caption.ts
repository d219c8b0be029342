/*
 * Sets a caption off from its background by a neighbouring shade: on red it gets
 * `nuvra-red-active`, on ultralightgrey plain white. The scheme names tell the background, not the
 * fill: `white`, also the default, fills with ultralightgrey. White content goes with the white
 * tabbar token on the left border, darkgrey content with the dark one.
 */
import type { Family } from './family';

export const caption = {
  schemes: {
    white: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-ultralightgrey',
      leftBorderColor: 'nuvra-dark-tabbar-color',
    },
    redActive: {
      contentColor: 'nuvra-white',
      backgroundColor: 'nuvra-red-active',
      leftBorderColor: 'nuvra-white-tabbar-color',
    },
    turquoiseActive: {
      contentColor: 'nuvra-white',
      backgroundColor: 'nuvra-turquoise-active',
      leftBorderColor: 'nuvra-white-tabbar-color',
    },
    bordeauxActive: {
      contentColor: 'nuvra-white',
      backgroundColor: 'nuvra-bordeaux-active',
      leftBorderColor: 'nuvra-white-tabbar-color',
    },
    limeyellowActive: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-limeyellow-active',
      leftBorderColor: 'nuvra-dark-tabbar-color',
    },
    ultralightgreyActive: {
      contentColor: 'nuvra-darkgrey',
      backgroundColor: 'nuvra-white',
      leftBorderColor: 'nuvra-dark-tabbar-color',
    },
  },
  on: {
    ultralightgrey: 'ultralightgreyActive',
    turquoise: 'turquoiseActive',
    red: 'redActive',
    bordeaux: 'bordeauxActive',
    limeyellow: 'limeyellowActive',
    default: 'white',
  },
} satisfies Family;
