/*
 * A sample list of two items: the first names no icon and takes the list's, the second brings its
 * own and an info icon, so that `iconName` and `alignInfoIcons` each have something to act on.
 */
import { bulletList } from '../../foundations/schemes/bullet-list';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-bullet-list',
  family: bulletList,
  content: `
    <nuvra-ui-bullet-list-item text="Zwölf Monate Preisgarantie"></nuvra-ui-bullet-list-item>
    <nuvra-ui-bullet-list-item text="Reiner Ökostrom" icon-name="home" highlight>
      <nuvra-ui-info-icon slot="info-icon" size="small"></nuvra-ui-info-icon>
    </nuvra-ui-bullet-list-item>`,
  variants: { size: ['large'], iconName: ['arrow_right'], centerIcons: [true], alignInfoIcons: [true] },
});
