/*
 * Describes a contact bar with one phone item and two layer items for the shared example helper.
 * The bar's tests draw it too and depend on its order: they read the layers by index, find items
 * by their texts and count Tab presses past the phone item.
 */
import { contactBar } from '../../foundations/schemes/contact-bar';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-contact-bar',
  family: contactBar,
  wide: true,
  windowHeight: 460,
  content: `
    <nuvra-ui-contact-bar-item item-type="phone" icon="phone" text="Anrufen" link="08001234567"></nuvra-ui-contact-bar-item>
    <nuvra-ui-contact-bar-item item-type="layer" icon="get_in_touch" text="Rückruf">
      <nuvra-ui-contact-layer slot="contact-layer">
        <nuvra-ui-text>Wir rufen Sie zurück.</nuvra-ui-text>
      </nuvra-ui-contact-layer>
    </nuvra-ui-contact-bar-item>
    <nuvra-ui-contact-bar-item item-type="layer" icon="info" text="Zeiten">
      <nuvra-ui-contact-layer slot="contact-layer" scheme="bordeaux">
        <nuvra-ui-text>Montag bis Freitag, 8 bis 20 Uhr</nuvra-ui-text>
      </nuvra-ui-contact-layer>
    </nuvra-ui-contact-bar-item>`,
  variants: { maximumContentWidth: [1200] },
});
