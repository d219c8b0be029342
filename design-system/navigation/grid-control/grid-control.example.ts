/*
 * Shows the grid in every layout that `layouts` names. Six cells serve the widest layout; with
 * fewer columns, the cells without a slot are not drawn.
 */
import { example } from '../../gallery/example';
import { layouts } from './layouts';

const cell = (column: number) =>
  `<div slot="column-${column}" style="background: var(--nuvra-lightgrey)"><p>Spalte ${column}</p></div>`;

export default example({
  tag: 'nuvra-ui-grid-control',
  wide: true,
  props: { grid: 'grid__d4-4-4__t4-4-4' },
  content: [1, 2, 3, 4, 5, 6].map(cell).join(''),
  variants: {
    grid: Object.keys(layouts),
    minHeight: ['120px'],
    sameHeight: [true],
    forceMobileLayout: [true],
    removeVerticalGutter: [true],
    removeHorizontalGutter: [true],
  },
});
