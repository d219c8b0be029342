import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-footer-bar',
  wide: true,
  props: { copyright: '&copy; Nuvra Energie GmbH' },
  content: `
    <nuvra-ui-link slot="socialmedia" href="https://facebook.example/nuvra"></nuvra-ui-link>
    <nuvra-ui-link slot="socialmedia" href="https://instagram.example/nuvra"></nuvra-ui-link>
    <nuvra-ui-link slot="links" text="Impressum" href="/impressum" size="small"></nuvra-ui-link>
    <nuvra-ui-link slot="links" text="Datenschutz" href="/datenschutz" size="small"></nuvra-ui-link>
    <nuvra-ui-image slot="logo" src="/assets/icon/nuvra-logo.svg" alt="Nuvra" aspect-ratio="ratio-1x1"></nuvra-ui-image>`,
  variants: { copyright: [''] },
});
