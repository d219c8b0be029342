/*
 * Describes the drawer with a header text for each state and a link in a section as content;
 * variants centre the text or limit its width.
 */
import { bottomDrawer } from '../../foundations/schemes/bottom-drawer';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-bottom-drawer',
  family: bottomDrawer,
  wide: true,
  windowHeight: 320,
  props: { headerText: 'Preis berechnen', closeText: 'Schließen' },
  content: `
    <nuvra-ui-section>
      <nuvra-ui-link text="Zum Tarifrechner" href="/rechner"></nuvra-ui-link>
    </nuvra-ui-section>`,
  variants: { headlineCentered: [true], maximumContentWidth: [1000] },
});
