/*
 * Shows the menu open through `visible`, with three sort choices and an icon beside the title.
 * Each item's value is its label in lower case, so "Neueste" reports "neueste".
 */
import { contextMenu } from '../../foundations/schemes/context-menu';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-context-menu',
  family: contextMenu,
  shownBy: 'visible',
  props: { label: 'Sortieren', iconName: 'swap' },
  content: ['Neueste', 'Älteste', 'Teuerste']
    .map(
      (label) =>
        `<nuvra-ui-context-menu-item label="${label}" value="${label.toLowerCase()}" active-icon-name="radio_checkbox_tick"></nuvra-ui-context-menu-item>`,
    )
    .join(''),
  variants: { size: ['small'], iconWithLabel: [true], menuOffsetX: [20] },
});
