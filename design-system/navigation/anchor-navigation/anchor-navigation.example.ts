import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-anchor-navigation',
  wide: true,
  windowHeight: 240,
  props: { initialPosition: 16, fixPosition: 16 },
  // on a real page the marks are its sections
  content: ['Tarife', 'Vorteile', 'Häufige Fragen']
    .map((title, index) => `<div data-anchor-id="mark-${index}" data-anchor-title="${title}"></div>`)
    .join(''),
});
