/*
 * Collects the props and variant values of one link; link.spec.ts passes the same object to
 * `testElement`, so a variant added here reaches that call too.
 */
import { link } from '../../foundations/schemes/link';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-link',
  family: link,
  props: { text: 'Ihre <em>Verträge</em>', href: '/vertraege' },
  variants: {
    size: ['small'],
    href: ['tel:08001234567', 'mailto:hallo@example.de', 'https://example.de', 'https://maps.google.com/?q=Berlin'],
    iconPosition: ['right'],
    forceHoverStyle: [true],
    hideIcon: [true],
    displayInline: [true],
  },
});
