/*
 * Colours of a stage with a subheadline and a content box; white is the default.
 */
import type { Family } from './family';

/**
 * The scheme colour is text in the subheadline but background in the box, so the box needs the
 * `-font` token for its own subheadline.
 */
export const stage = {
  schemes: {
    red: {
      subheadlineColor: 'nuvra-red',
      contentBoxSubheadlineColor: 'nuvra-red-font',
      contentBoxBackgroundColor: 'nuvra-red',
      contentBoxBackgroundColorBlurred: 'nuvra-red-opacity-90',
    },
    white: {
      subheadlineColor: 'nuvra-white',
      contentBoxSubheadlineColor: 'nuvra-white-font',
      contentBoxBackgroundColor: 'nuvra-white',
      contentBoxBackgroundColorBlurred: 'nuvra-white-opacity-90',
    },
  },
  on: { default: 'white' },
} satisfies Family;
