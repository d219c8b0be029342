/*
 * Holds the page header's sample: one child for each of its six slots, and property values to try
 * besides the defaults, which are not listed.
 */
import { pageHeader } from '../../foundations/schemes/page-header';
import { example } from '../../gallery/example';

/**
 * The page header's spec draws this content too. It counts on two headlines in this order, a
 * single button, and the first headline being white, which earns it a text shadow.
 */
export default example({
  tag: 'nuvra-ui-page-header',
  family: pageHeader,
  wide: true,
  content: `
    <nuvra-ui-image slot="header-image" src="/sandbox/pictures/evening.svg" alt="Ein Dorf am Abend"></nuvra-ui-image>
    <nuvra-ui-headline slot="header-headline" scheme="white" text="Wärme, die bleibt"></nuvra-ui-headline>
    <nuvra-ui-violator slot="violator" scheme="limeyellow" line-1-content="Neu" position-y="center"></nuvra-ui-violator>
    <nuvra-ui-headline slot="header-subheadline" text="Heizen mit Strom"></nuvra-ui-headline>
    <nuvra-ui-text slot="header-content">Was eine Wärmepumpe kostet, und was sie spart.</nuvra-ui-text>
    <nuvra-ui-button slot="header-cta" text="Beraten lassen"></nuvra-ui-button>`,
  variants: {
    animation: [true],
    headlinePosition: ['middle', 'bottom'],
    headlineAlignment: ['left', 'center'],
    violatorHorizontalPosition: ['right'],
    colorBars: ['limeyellow'],
    contrastBars: [false],
    showContent: [false],
  },
});
