/*
 * Describes a sample item whose text holds a typed \n, a backslash and a letter.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-bullet-list-item',
  within: ['list'],
  props: { text: 'Zwölf Monate\\nPreisgarantie', iconName: 'bulletlist' },
  variants: { size: ['large'], centeredIcon: [true], disableLineWrap: [true] },
});
