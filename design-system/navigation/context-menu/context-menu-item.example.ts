/*
 * Describes an item inside a listbox, which its option role calls for; the icon shows only in the
 * selected variant.
 */
import { contextMenuItem } from '../../foundations/schemes/context-menu-item';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-context-menu-item',
  family: contextMenuItem,
  within: ['listbox'],
  props: { label: 'Neueste zuerst', value: 'neu', activeIconName: 'radio_checkbox_tick' },
  variants: { selectedItem: [true], focusedItem: [true], href: ['/neu'], size: ['small'] },
});
