/*
 * Sample headline with markup in its text, and variants of size, tag and shadow.
 */
import { headline } from '../../foundations/schemes/headline';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-headline',
  family: headline,
  props: { text: 'Ihr <em>Abschlag</em>', size: 'h4' },
  variants: {
    size: ['h1', 'h2', 'h3', 'h5', 'copy'],
    headlineHtmlTag: ['h1'],
    textShadow: [true],
  },
});
