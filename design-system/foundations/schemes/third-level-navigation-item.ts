/*
 * Colours of one entry in the third-level navigation, at rest and on hover.
 */
import type { Family } from './family';

/**
 * The hover border is the same token as `tabBorderColor` in the matching scheme of
 * `thirdLevelNavigation`, and both `on` maps are equal; change them together or entry and bar
 * drift apart. Only ultralightgrey changes its text on hover, and its hover border and hover fill
 * are both lightgrey.
 */
export const thirdLevelNavigationItem = {
  schemes: {
    bordeaux: {
      textColor: 'nuvra-bordeaux-font',
      textHoverColor: 'nuvra-bordeaux-font',
      tabHoverBorderColor: 'nuvra-white-tabbar-color',
      tabHoverColor: 'nuvra-bordeaux-active',
    },
    limeyellow: {
      textColor: 'nuvra-limeyellow-font',
      textHoverColor: 'nuvra-limeyellow-font',
      tabHoverBorderColor: 'nuvra-dark-tabbar-color',
      tabHoverColor: 'nuvra-limeyellow-active',
    },
    red: {
      textColor: 'nuvra-red-font',
      textHoverColor: 'nuvra-red-font',
      tabHoverBorderColor: 'nuvra-white-tabbar-color',
      tabHoverColor: 'nuvra-red-active',
    },
    turquoise: {
      textColor: 'nuvra-turquoise-font',
      textHoverColor: 'nuvra-turquoise-font',
      tabHoverBorderColor: 'nuvra-white-tabbar-color',
      tabHoverColor: 'nuvra-turquoise-active',
    },
    ultralightgrey: {
      textColor: 'nuvra-middlegrey-active',
      textHoverColor: 'nuvra-ultralightgrey-font',
      tabHoverBorderColor: 'nuvra-lightgrey',
      tabHoverColor: 'nuvra-lightgrey',
    },
  },
  on: { turquoise: 'turquoise', red: 'red', bordeaux: 'bordeaux', limeyellow: 'limeyellow', default: 'ultralightgrey' },
} satisfies Family;
