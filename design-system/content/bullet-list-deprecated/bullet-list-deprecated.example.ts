import { bulletListDeprecated } from '../../foundations/schemes/bullet-list-deprecated';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-bullet-list-deprecated',
  family: bulletListDeprecated,
  content: `
    <nuvra-ui-bullet-list-deprecated-item>
      <nuvra-ui-icon name="home" aria-hidden="true"></nuvra-ui-icon>
      <nuvra-ui-headline text="Für Ihr Zuhause"></nuvra-ui-headline>
    </nuvra-ui-bullet-list-deprecated-item>
    <nuvra-ui-bullet-list-deprecated-item>
      <nuvra-ui-icon name="phone" aria-hidden="true"></nuvra-ui-icon>
      <nuvra-ui-headline text="Immer erreichbar"></nuvra-ui-headline>
    </nuvra-ui-bullet-list-deprecated-item>`,
  variants: { size: ['large'] },
});
