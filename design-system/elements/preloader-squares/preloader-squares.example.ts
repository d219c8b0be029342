/*
 * Describes the squares preloader for its element test, with one variant that shows text.
 */
import { preloaderSquares } from '../../foundations/schemes/preloader-squares';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-preloader-squares',
  family: preloaderSquares,
  variants: { loaderText: ['Einen Moment, bitte'] },
});
