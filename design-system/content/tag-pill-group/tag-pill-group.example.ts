/*
 * Three pills and an "All" button for gallery and spec. The spec relies on the counts, which add
 * up to 13.
 */
import { tagPill } from '../../foundations/schemes/tag-pill';
import { example } from '../../gallery/example';

/**
 * The two sort orders give opposite sequences, neither of them that of the markup; the count of 20
 * differs from the sum, so it shows when it is used.
 */
export default example({
  tag: 'nuvra-ui-tag-pill-group',
  family: tagPill,
  props: { isAllButtonVisible: true },
  content: `
    <nuvra-ui-tag-pill text="Strom" filter-name="power" count="4"></nuvra-ui-tag-pill>
    <nuvra-ui-tag-pill text="eMobilität" filter-name="cars" count="7"></nuvra-ui-tag-pill>
    <nuvra-ui-tag-pill text="Gas" filter-name="gas" count="2" has-close-button></nuvra-ui-tag-pill>`,
  variants: {
    sortOrder: ['alphabetically_asc', 'count_desc'],
    align: ['right'],
    showCount: [false],
    allButtonCount: [20],
    isAllButtonVisible: [false],
  },
});
