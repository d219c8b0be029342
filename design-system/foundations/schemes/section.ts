/*
 * Background of a page section and the line that sets off its footer.
 */
import type { Family } from './family';

/**
 * The line is one step from the background: white takes ultralightgrey, ultralightgrey takes
 * lightgrey, the rest their own `-shade-1`. Transparent has no line colour; its key exists but
 * holds undefined, which readers must allow for.
 */
export const section = {
  schemes: {
    white: { bgColor: 'nuvra-white', footerSeparatorColor: 'nuvra-ultralightgrey' },
    ultralightgrey: { bgColor: 'nuvra-ultralightgrey', footerSeparatorColor: 'nuvra-lightgrey' },
    lightgrey: { bgColor: 'nuvra-lightgrey', footerSeparatorColor: 'nuvra-lightgrey-shade-1' },
    red: { bgColor: 'nuvra-red', footerSeparatorColor: 'nuvra-red-shade-1' },
    limeyellow: { bgColor: 'nuvra-limeyellow', footerSeparatorColor: 'nuvra-limeyellow-shade-1' },
    bordeaux: { bgColor: 'nuvra-bordeaux', footerSeparatorColor: 'nuvra-bordeaux-shade-1' },
    turquoise: { bgColor: 'nuvra-turquoise', footerSeparatorColor: 'nuvra-turquoise-shade-1' },
    transparent: { bgColor: 'nuvra-transparent', footerSeparatorColor: undefined },
  },
  on: { default: 'white' },
} satisfies Family;
