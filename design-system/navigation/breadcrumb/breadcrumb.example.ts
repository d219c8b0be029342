/*
 * Describes a path of three steps, the second with a character reference in its text.
 */
import { breadcrumb } from '../../foundations/schemes/breadcrumb';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-breadcrumb',
  family: breadcrumb,
  content: '<a href="/">Start</a><a href="/energie">Strom &amp; Gas</a><a href="/energie/strom">Ökostrom</a>',
});
