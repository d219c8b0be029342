/*
 * Describes the toolbar with a logo and an icon link as direct children, without a column around
 * them.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-toolbar',
  wide: true,
  content: `
    <nuvra-ui-navigation-logo image-src="/assets/icon/nuvra-logo.svg" description="Nuvra" href="/"></nuvra-ui-navigation-logo>
    <nuvra-ui-navigation-toolbar-icon-link icon="phone" text="Kontakt" href="/kontakt"></nuvra-ui-navigation-toolbar-icon-link>`,
});
