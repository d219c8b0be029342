/*
 * Describes a teaser with something in its four slots, so that the tile and both list variants
 * have a picture, tags, text and a link to place. The first link, "#windpark", is also where the
 * headline or the row leads. The category stays hidden behind the date until dateInput is off.
 */
import { contentAggregatorItem } from '../../foundations/schemes/content-aggregator-item';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-content-aggregator-item',
  family: contentAggregatorItem,
  wide: true,
  props: { headlineText: 'Neuer Windpark geht ans Netz', date: '2026-03-05T17:30:00Z', category: 'Presse' },
  content: `
    <nuvra-ui-image slot="image" src="/sandbox/pictures/wind.svg" alt=""></nuvra-ui-image>
    <nuvra-ui-tag-pill-group slot="tag-pill-group">
      <nuvra-ui-tag-pill text="Wind" filter-name="wind"></nuvra-ui-tag-pill>
      <nuvra-ui-tag-pill text="Ökostrom" filter-name="power"></nuvra-ui-tag-pill>
    </nuvra-ui-tag-pill-group>
    <p slot="content">Zwölf Anlagen vor der Küste liefern ab heute Strom für 40.000 Haushalte.</p>
    <nuvra-ui-link slot="links" text="Weiterlesen" href="#windpark"></nuvra-ui-link>`,
  variants: {
    variant: ['list', 'list_expanded'],
    headlineSize: ['normal'],
    align: ['center', 'right'],
    dateInput: [false],
    showAbstract: [false],
  },
});
