/*
 * Supplies a headline link and two further links. The title differs from the headline link's own
 * text, so a test can tell which of the two is shown.
 */
import { sitelink } from '../../foundations/schemes/sitelink';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-sitelink',
  family: sitelink,
  props: { paneTitle: 'Service' },
  content: `
    <nuvra-ui-link slot="headline-link" text="Übersicht" href="/service" hide-icon></nuvra-ui-link>
    <nuvra-ui-link slot="links" text="Zählerstand melden" href="/zaehler" hide-icon></nuvra-ui-link>
    <nuvra-ui-link slot="links" text="Umzug melden" href="/umzug" hide-icon></nuvra-ui-link>`,
});
