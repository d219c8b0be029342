/*
 * Builds a list of numbered items, whose count the tests can choose.
 */
import { example } from '../../gallery/example';

export const listItems = (count: number): string =>
  Array.from(
    { length: count },
    (_, index) => `<nuvra-ui-list-item><nuvra-ui-text>Meldung ${index + 1}</nuvra-ui-text></nuvra-ui-list-item>`,
  ).join('');

/**
 * At five a page, 23 items make five pages, the last with three.
 */
export default example({
  tag: 'nuvra-ui-list',
  wide: true,
  content: `<nuvra-ui-preloader-circle slot="preloader"></nuvra-ui-preloader-circle>${listItems(23)}`,
  variants: { initialPageSize: [10], pageSizes: ['3,6'], serverMode: [true] },
});
