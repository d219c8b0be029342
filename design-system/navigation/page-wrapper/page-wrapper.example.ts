/*
 * Gives gallery and spec one page wrapper holding a section with a headline.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-page-wrapper',
  wide: true,
  content: '<nuvra-ui-section><nuvra-ui-headline text="Willkommen"></nuvra-ui-headline></nuvra-ui-section>',
});
