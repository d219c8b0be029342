import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-bullet-list-deprecated-item',
  within: ['list'],
  content: `
    <nuvra-ui-icon name="home" size="small" aria-hidden="true"></nuvra-ui-icon>
    <nuvra-ui-headline text="Für Ihr Zuhause" size="copy"></nuvra-ui-headline>`,
});
