/*
 * Describes the random icon for its element test in two sizes.
 */
import { example } from '../../gallery/example';

export default example({ tag: 'nuvra-ui-random-icon', variants: { size: ['small', 'tiny'] } });
