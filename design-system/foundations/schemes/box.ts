/*
 * Gives a box its fill, border and text from one colour per scheme. Fill and border share a token,
 * so the border shows only in the active state, when it alone changes, to `-shade-2`. Without a
 * valid `scheme` the box is lightgrey on every background.
 */
import type { Family } from './family';

/**
 * Role names become variable names: `activeBorderColor` of `red` is written as
 * `--activeBorderColor: var(--nuvra-red-shade-2)`. Whoever renames a role must rename it in all
 * schemes and wherever the variable is read.
 */
export const box = {
  schemes: {
    white: {
      backgroundColor: 'nuvra-white',
      borderColor: 'nuvra-white',
      color: 'nuvra-white-font',
      activeBackgroundColor: 'nuvra-white',
      activeBorderColor: 'nuvra-white-shade-2',
    },
    red: {
      backgroundColor: 'nuvra-red',
      borderColor: 'nuvra-red',
      color: 'nuvra-red-font',
      activeBackgroundColor: 'nuvra-red',
      activeBorderColor: 'nuvra-red-shade-2',
    },
    bordeaux: {
      backgroundColor: 'nuvra-bordeaux',
      borderColor: 'nuvra-bordeaux',
      color: 'nuvra-bordeaux-font',
      activeBackgroundColor: 'nuvra-bordeaux',
      activeBorderColor: 'nuvra-bordeaux-shade-2',
    },
    turquoise: {
      backgroundColor: 'nuvra-turquoise',
      borderColor: 'nuvra-turquoise',
      color: 'nuvra-turquoise-font',
      activeBackgroundColor: 'nuvra-turquoise',
      activeBorderColor: 'nuvra-turquoise-shade-2',
    },
    lightgrey: {
      backgroundColor: 'nuvra-lightgrey',
      borderColor: 'nuvra-lightgrey',
      color: 'nuvra-lightgrey-font',
      activeBackgroundColor: 'nuvra-lightgrey',
      activeBorderColor: 'nuvra-lightgrey-shade-2',
    },
    limeyellow: {
      backgroundColor: 'nuvra-limeyellow',
      borderColor: 'nuvra-limeyellow',
      color: 'nuvra-limeyellow-font',
      activeBackgroundColor: 'nuvra-limeyellow',
      activeBorderColor: 'nuvra-limeyellow-shade-2',
    },
    darkgrey: {
      backgroundColor: 'nuvra-darkgrey',
      borderColor: 'nuvra-darkgrey',
      color: 'nuvra-darkgrey-font',
      activeBackgroundColor: 'nuvra-darkgrey',
      activeBorderColor: 'nuvra-darkgrey-shade-2',
    },
  },
  on: { default: 'lightgrey' },
} satisfies Family;
