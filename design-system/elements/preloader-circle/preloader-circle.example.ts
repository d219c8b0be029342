/*
 * Describes the circle preloader for its element test, with one small variant.
 */
import { preloaderCircle } from '../../foundations/schemes/preloader-circle';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-preloader-circle',
  family: preloaderCircle,
  variants: { size: ['small'] },
});
