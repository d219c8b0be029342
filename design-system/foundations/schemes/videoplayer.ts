/*
 * Colours of a video player; by default both are red.
 */
import type { Family } from './family';

export const videoplayer = {
  schemes: {
    white: { color: 'nuvra-white', playButtonColor: 'nuvra-red' },
    red: { color: 'nuvra-red', playButtonColor: 'nuvra-red' },
  },
  on: { default: 'red' },
} satisfies Family;
