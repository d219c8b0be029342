import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-badges',
  wide: true,
  content: ['Ökostrom', 'Service', 'Faire Preise']
    .map((name) => `<nuvra-ui-badge image-src="/sandbox/pictures/seal.svg" description="${name}"></nuvra-ui-badge>`)
    .join(''),
  variants: {
    alignment: ['center', 'right', 'space-between', 'space-around', 'space-evenly'],
    mobileLayout: ['3col'],
  },
});
