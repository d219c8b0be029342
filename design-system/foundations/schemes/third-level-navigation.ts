/*
 * Colours of the bar that holds the third-level navigation: background, border and the border of
 * the active tab.
 */
import type { Family } from './family';

/**
 * The active border has to stand out from the plain one: white on the dark colours, bordeaux on
 * limeyellow, red on ultralightgrey. Any background without an entry, white included, gets the
 * ultralightgrey bar.
 */
export const thirdLevelNavigation = {
  schemes: {
    bordeaux: {
      contentBackgroundColor: 'nuvra-bordeaux',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
    },
    limeyellow: {
      contentBackgroundColor: 'nuvra-limeyellow',
      tabBorderColor: 'nuvra-dark-tabbar-color',
      tabActiveBorderColor: 'nuvra-bordeaux',
    },
    red: {
      contentBackgroundColor: 'nuvra-red',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
    },
    turquoise: {
      contentBackgroundColor: 'nuvra-turquoise',
      tabBorderColor: 'nuvra-white-tabbar-color',
      tabActiveBorderColor: 'nuvra-white',
    },
    ultralightgrey: {
      contentBackgroundColor: 'nuvra-ultralightgrey',
      tabBorderColor: 'nuvra-lightgrey',
      tabActiveBorderColor: 'nuvra-red',
    },
  },
  on: { turquoise: 'turquoise', red: 'red', bordeaux: 'bordeaux', limeyellow: 'limeyellow', default: 'ultralightgrey' },
} satisfies Family;
