/*
 * Shows a column with three different children to stack: a headline, a text and a link.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-grid-control-column',
  content: `
    <nuvra-ui-headline size="h4" text="Ökostrom"></nuvra-ui-headline>
    <nuvra-ui-text>Aus Wind, Wasser und Sonne.</nuvra-ui-text>
    <nuvra-ui-link text="Zum Tarif" href="/tarif"></nuvra-ui-link>`,
});
