/*
 * Falls to bordeaux on every background. `turquoiseDark` has no `contentColor`, which is written
 * as `none-given` to block an outer value.
 */
import type { Family } from './family';

export const errorMessage = {
  schemes: {
    turquoiseDark: { backgroundColor: 'nuvra-turquoise-dark', contentColor: undefined },
    bordeaux: { backgroundColor: 'nuvra-bordeaux', contentColor: 'nuvra-bordeaux-font' },
    limeyellow: { backgroundColor: 'nuvra-limeyellow', contentColor: 'nuvra-limeyellow-font' },
  },
  on: { default: 'bordeaux' },
} satisfies Family;
