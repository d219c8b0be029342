/*
 * Describes the meta bar with one column of two links, the first of them marked as the current
 * page.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-meta',
  wide: true,
  content: `
    <nuvra-ui-navigation-column>
      <nuvra-ui-navigation-meta-link text="Privatkunden" href="/" current></nuvra-ui-navigation-meta-link>
      <nuvra-ui-navigation-meta-link text="Geschäftskunden" href="/gewerbe"></nuvra-ui-navigation-meta-link>
    </nuvra-ui-navigation-column>`,
});
