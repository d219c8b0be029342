/*
 * Describes the card with a picture, a text and a link, for the gallery and the card's test.
 */
import { mapInfoLayer } from '../../foundations/schemes/map-info-layer';
import { example } from '../../gallery/example';

/**
 * Location and title together give the heading "Husum: Windpark".
 */
export default example({
  tag: 'nuvra-ui-map-info-layer',
  family: mapInfoLayer,
  props: { location: 'Husum', headerTitle: 'Windpark' },
  content: `
    <nuvra-ui-image slot="image" src="/sandbox/pictures/wind.svg" alt="Windräder"></nuvra-ui-image>
    <nuvra-ui-text>Zwölf Anlagen versorgen 30.000 Haushalte.</nuvra-ui-text>
    <nuvra-ui-link href="/besuch" text="Besuch anmelden"></nuvra-ui-link>`,
  variants: { location: [''] },
});
