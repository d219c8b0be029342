/*
 * Colours of a radio button in its unchecked, checked, focused, faulty and disabled states, with
 * the scheme for each background.
 */
import type { Family } from './family';

/**
 * Turquoise and red differ only in their accent, which serves hover, focus and checked. `inverted`
 * goes on turquoise, red and bordeaux, so its error colour is white: the bordeaux used elsewhere
 * would vanish on bordeaux. Only that scheme has the `inverted` flag, and `satisfies` keeps the
 * exact shape of each one, so code holding any of the schemes must narrow the type before reading
 * it.
 */
export const radioButton = {
  schemes: {
    turquoise: {
      labelColor: 'nuvra-darkgrey',
      uncheckedColor: 'nuvra-middlegrey',
      uncheckedHoverColor: 'nuvra-turquoise',
      focusColor: 'nuvra-turquoise',
      checkedColor: 'nuvra-turquoise',
      checkedHoverColor: 'nuvra-turquoise-active',
      errorColor: 'nuvra-bordeaux',
      disabledLabelColor: 'nuvra-darkgrey-opacity-60',
    },
    red: {
      labelColor: 'nuvra-darkgrey',
      uncheckedColor: 'nuvra-middlegrey',
      uncheckedHoverColor: 'nuvra-red',
      focusColor: 'nuvra-red',
      checkedColor: 'nuvra-red',
      checkedHoverColor: 'nuvra-red-active',
      errorColor: 'nuvra-bordeaux',
      disabledLabelColor: 'nuvra-darkgrey-opacity-60',
    },
    inverted: {
      labelColor: 'nuvra-white',
      uncheckedColor: 'nuvra-white',
      uncheckedHoverColor: 'nuvra-white',
      focusColor: 'nuvra-white-opacity-75',
      checkedColor: 'nuvra-white',
      checkedHoverColor: 'nuvra-white-opacity-75',
      errorColor: 'nuvra-white',
      disabledLabelColor: 'nuvra-white-opacity-60',
      inverted: true,
    },
    darkgrey: {
      labelColor: 'nuvra-darkgrey',
      uncheckedColor: 'nuvra-darkgrey',
      uncheckedHoverColor: 'nuvra-darkgrey-opacity-80',
      focusColor: 'nuvra-darkgrey-opacity-80',
      checkedColor: 'nuvra-darkgrey',
      checkedHoverColor: 'nuvra-darkgrey-opacity-80',
      errorColor: 'nuvra-bordeaux',
      disabledLabelColor: 'nuvra-darkgrey-opacity-60',
    },
  },
  on: { turquoise: 'inverted', red: 'inverted', bordeaux: 'inverted', limeyellow: 'darkgrey', default: 'turquoise' },
} satisfies Family;
