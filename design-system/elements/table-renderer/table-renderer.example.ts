/*
 * Describes a table of amounts in which one value carries the mark of the footnote in the slot.
 * Another sits in a highlight span around bold text, so its cell gets both the highlight and the
 * border class. Each variant sets one option.
 */
import { tableRenderer } from '../../foundations/schemes/table-renderer';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-table-renderer',
  family: tableRenderer,
  props: {
    content: `
      <table>
        <thead><tr><th>Fällig am</th><th>Betrag</th></tr></thead>
        <tbody>
          <tr><td>01.05.2025</td><td>40,00 €<sup>1</sup></td></tr>
          <tr><td>01.06.2025</td><td><span class="nuvraui-highlight"><b>40,00 €</b></span></td></tr>
          <tr><td>01.07.2025</td><td>39,50 €</td></tr>
        </tbody>
      </table>`,
  },
  content: '<nuvra-ui-table-footnote index="1" text="Wurde schon abgebucht."></nuvra-ui-table-footnote>',
  variants: {
    size: ['large'],
    highlightLastRow: [true],
    highlightLastColumn: [true],
    doNotStackMobile: [true],
  },
});
