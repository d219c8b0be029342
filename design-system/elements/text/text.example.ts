/*
 * Shows one sentence in the default style, with variants for its text style, weight and colour
 * token.
 */
import { text } from '../../foundations/schemes/text';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-text',
  family: text,
  content: 'Ihr Abschlag passt zu Ihrem Verbrauch.',
  variants: {
    textStyle: ['copy-small', 'copy-link', 'abstract', 'caption', 'quote', 'rtf', 'subheadline'],
    fontWeight: ['700'],
    color: ['nuvra-bordeaux'],
  },
});
