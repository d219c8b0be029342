/*
 * Colours of a tab bar: text, borders, hover and focus. Schemes are named after the background
 * they lie on, so `on` leads each listed name to itself and anything else to white.
 */
import type { Family } from './family';

/**
 * A new background needs both a scheme and an entry in `on`; without the entry it would get the
 * white scheme. The active border repeats the text colour, and the plain border is the dark or the
 * white tab bar token to match. Hover and focus share a token: white goes to ultralightgrey,
 * ultralightgrey to lightgrey, and the rest to their own `-active`.
 */
export const tabs = {
  schemes: {
    white: {
      textColor: 'nuvra-darkgrey',
      tabBorderColor: 'nuvra-dark-tabbar-color',
      tabActiveBorderColor: 'nuvra-darkgrey',
      tabHoverColor: 'nuvra-ultralightgrey',
      tabFocusColor: 'nuvra-ultralightgrey',
    },
    lightgrey: {
      textColor: 'nuvra-darkgrey',
      tabBorderColor: 'nuvra-dark-tabbar-color',
      tabActiveBorderColor: 'nuvra-darkgrey',
      tabHoverColor: 'nuvra-lightgrey-active',
      tabFocusColor: 'nuvra-lightgrey-active',
    },
    ultralightgrey: {
      textColor: 'nuvra-darkgrey',
      tabBorderColor: 'nuvra-dark-tabbar-color',
      tabActiveBorderColor: 'nuvra-darkgrey',
      tabHoverColor: 'nuvra-lightgrey',
      tabFocusColor: 'nuvra-lightgrey',
    },
    red: {
      textColor: 'nuvra-white',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
      tabHoverColor: 'nuvra-red-active',
      tabFocusColor: 'nuvra-red-active',
    },
    turquoise: {
      textColor: 'nuvra-white',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
      tabHoverColor: 'nuvra-turquoise-active',
      tabFocusColor: 'nuvra-turquoise-active',
    },
    bordeaux: {
      textColor: 'nuvra-white',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
      tabHoverColor: 'nuvra-bordeaux-active',
      tabFocusColor: 'nuvra-bordeaux-active',
    },
    limeyellow: {
      textColor: 'nuvra-darkgrey',
      tabBorderColor: 'nuvra-dark-tabbar-color',
      tabActiveBorderColor: 'nuvra-darkgrey',
      tabHoverColor: 'nuvra-limeyellow-active',
      tabFocusColor: 'nuvra-limeyellow-active',
    },
  },
  on: {
    lightgrey: 'lightgrey',
    ultralightgrey: 'ultralightgrey',
    turquoise: 'turquoise',
    red: 'red',
    bordeaux: 'bordeaux',
    limeyellow: 'limeyellow',
    default: 'white',
  },
} satisfies Family;
