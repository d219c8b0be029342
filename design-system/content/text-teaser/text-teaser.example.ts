/*
 * Sample teaser with a promo flag, a paragraph and a button as its content; the spec beside it
 * draws this and adds a number where it needs one.
 */
import { textTeaser } from '../../foundations/schemes/text-teaser';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-text-teaser',
  family: textTeaser,
  props: { headlineText: 'Preisgarantie', pictogram: 'lock' },
  content: `
    <nuvra-ui-promo-flag slot="promo-flag" text="Beliebt" alignment="left" small="true"></nuvra-ui-promo-flag>
    <p>Ihr Preis bleibt zwölf Monate lang.</p>
    <nuvra-ui-button slot="button" text="Zum Tarif"></nuvra-ui-button>`,
  variants: { align: ['center', 'right'], size: ['h4'], pictogram: [''] },
});
