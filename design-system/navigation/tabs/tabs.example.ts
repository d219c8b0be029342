/*
 * Supplies three tabs with one paragraph each, which lets the spec tell the shown tab by its
 * visible paragraph. The variant starts at the second.
 */
import { tabs } from '../../foundations/schemes/tabs';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-tabs',
  family: tabs,
  content: `
    <nuvra-ui-tab header="Strom"><p>Aus Wind und Sonne.</p></nuvra-ui-tab>
    <nuvra-ui-tab header="Gas"><p>Mit Ausgleich für CO₂.</p></nuvra-ui-tab>
    <nuvra-ui-tab header="Wärme"><p>Für die Wärmepumpe.</p></nuvra-ui-tab>`,
  variants: { activeTabIndex: [1] },
});
