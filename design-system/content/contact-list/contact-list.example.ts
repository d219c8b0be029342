/*
 * Describes a contact list with a headline for the gallery and its spec. Two items start with a
 * link, so they go through the icon alignment of the item; the third holds a paragraph and passes
 * it by.
 */
import { contactList } from '../../foundations/schemes/contact-list';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-contact-list',
  family: contactList,
  props: { headline: 'So erreichen Sie uns' },
  content: `
    <nuvra-ui-contact-list-item>
      <nuvra-ui-link text="0800 123 45 67" href="tel:08001234567"></nuvra-ui-link>
    </nuvra-ui-contact-list-item>
    <nuvra-ui-contact-list-item>
      <nuvra-ui-link text="service@example.de" href="mailto:service@example.de"></nuvra-ui-link>
    </nuvra-ui-contact-list-item>
    <nuvra-ui-contact-list-item><p>Montag bis Freitag, 8 bis 20 Uhr</p></nuvra-ui-contact-list-item>`,
});
