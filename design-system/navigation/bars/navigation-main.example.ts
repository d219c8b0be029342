/*
 * Describes the main bar with a column of two links, the first one current, and variants for an
 * active burger and its right-hand place.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-main',
  wide: true,
  content: `
    <nuvra-ui-navigation-column>
      <nuvra-ui-navigation-main-link text="Energie" href="/energie" current></nuvra-ui-navigation-main-link>
      <nuvra-ui-navigation-main-link text="Zuhause" href="/zuhause"></nuvra-ui-navigation-main-link>
    </nuvra-ui-navigation-column>`,
  variants: { burgerActive: [true], burgerPosition: ['right'] },
});
