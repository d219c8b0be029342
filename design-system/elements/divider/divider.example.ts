/*
 * Sample divider, which needs no props beyond its scheme family.
 */
import { divider } from '../../foundations/schemes/divider';
import { example } from '../../gallery/example';

export default example({ tag: 'nuvra-ui-divider', family: divider });
