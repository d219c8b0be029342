/*
 * Describes a read-more with a text that stays, a divider and a rest to fold away, for its element
 * test.
 */
import { readMore } from '../../foundations/schemes/read-more';
import { example } from '../../gallery/example';

/**
 * The text and link share one div because only the element right after the divider is made inert.
 */
export default example({
  tag: 'nuvra-ui-read-more',
  family: readMore,
  content: `
    <nuvra-ui-text>Wir melden uns, wenn sich an Ihrem Vertrag etwas ändert, und schicken Ihnen Ihre Rechnungen online.</nuvra-ui-text>
    <nuvra-ui-read-more-divider></nuvra-ui-read-more-divider>
    <div>
      <nuvra-ui-text>Das können Sie jederzeit ändern.</nuvra-ui-text>
      <nuvra-ui-link text="Datenschutz" href="/datenschutz"></nuvra-ui-link>
    </div>`,
  variants: { expanded: [true], fadeEffect: [false], enableReadLessButton: [false], showOnMobileOnly: [true] },
});
