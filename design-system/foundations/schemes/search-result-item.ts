/*
 * Colours of a search result, which has a content area, a description area and highlighted words.
 * The scheme depends on the background the result lies on.
 */
import type { Family } from './family';

/**
 * The two grey backgrounds cross over: on lightgrey the description is ultralightgrey, on
 * ultralightgrey it is lightgrey, so the description never melts into the page. `nuvra-white-font`
 * is paired with a white background, so don't confuse it with `nuvra-white`. The white scheme
 * highlights in darkgrey, the others in turquoise.
 */
export const searchResultItem = {
  schemes: {
    white: {
      contentBackground: 'nuvra-white',
      descriptionBackground: 'nuvra-white-opacity-90',
      highlightColor: 'nuvra-darkgrey',
      contentFontColor: 'nuvra-white-font',
      descriptionFontColor: 'nuvra-white-font',
    },
    white75: {
      contentBackground: 'nuvra-white',
      descriptionBackground: 'nuvra-white-opacity-75',
      highlightColor: 'nuvra-turquoise',
      contentFontColor: 'nuvra-darkgrey',
      descriptionFontColor: 'nuvra-darkgrey',
    },
    ultralightgrey: {
      contentBackground: 'nuvra-ultralightgrey',
      descriptionBackground: 'nuvra-lightgrey',
      highlightColor: 'nuvra-turquoise',
      contentFontColor: 'nuvra-ultralightgrey-font',
      descriptionFontColor: 'nuvra-ultralightgrey-font',
    },
    whiteWithLightGreyDescription: {
      contentBackground: 'nuvra-white',
      descriptionBackground: 'nuvra-lightgrey',
      highlightColor: 'nuvra-turquoise',
      contentFontColor: 'nuvra-darkgrey',
      descriptionFontColor: 'nuvra-darkgrey',
    },
    whiteWithUltralightGreyDescription: {
      contentBackground: 'nuvra-white',
      descriptionBackground: 'nuvra-ultralightgrey',
      highlightColor: 'nuvra-turquoise',
      contentFontColor: 'nuvra-darkgrey',
      descriptionFontColor: 'nuvra-darkgrey',
    },
  },
  on: {
    lightgrey: 'whiteWithUltralightGreyDescription',
    ultralightgrey: 'whiteWithLightGreyDescription',
    turquoise: 'white',
    red: 'white',
    bordeaux: 'white',
    limeyellow: 'white75',
    default: 'ultralightgrey',
  },
} satisfies Family;
