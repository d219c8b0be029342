/*
 * Describes the offset teaser with sample content for each of its places: a picture and a text
 * with slot names, and a link without one. The variants list the other layouts and the colours of
 * the bar.
 */
import { offsetTeaser } from '../../foundations/schemes/offset-teaser';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-offset-teaser',
  family: offsetTeaser,
  wide: true,
  props: { headlineText: 'Strom aus Wind', subheadlineText: 'Aus Ihrer Region' },
  content: `
    <nuvra-ui-image slot="image" src="/sandbox/pictures/wind.svg" alt="Windräder" shadow-on-image="true"></nuvra-ui-image>
    <p slot="content">Unsere Windparks liefern Strom für 400.000 Haushalte, ganz ohne Umwege.</p>
    <nuvra-ui-link text="Zu den Windparks" href="#wind"></nuvra-ui-link>`,
  variants: {
    variant: ['variant_two', 'variant_three', 'variant_four', 'variant_five'],
    colorBars: ['red', 'limeyellow'],
  },
});
