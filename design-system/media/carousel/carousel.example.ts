/*
 * Describes a carousel of three slides and, for some of its properties, values that differ from
 * the defaults. The spec beside it hands the same object to `testElement`.
 */
import { carousel } from '../../foundations/schemes/carousel';
import { example } from '../../gallery/example';

/**
 * The title goes into an attribute unescaped, so it must not contain a double quote.
 */
const slide = (picture: string, title: string, text: string) => `
  <nuvra-ui-carousel-item aria-label="${title}">
    <nuvra-ui-image src="/sandbox/pictures/${picture}.svg" aspect-ratio="ratio-16x9"></nuvra-ui-image>
    <nuvra-ui-text>${text}</nuvra-ui-text>
  </nuvra-ui-carousel-item>`;

/**
 * Three slides at `itemsPerSlide: 2` make two pages, the second filled up with the middle slide.
 */
export default example({
  tag: 'nuvra-ui-carousel',
  family: carousel,
  wide: true,
  content: [
    slide('wind', 'Ökostrom', 'Strom aus Wind und Sonne.'),
    slide('heat-pump', 'Wärmepumpe', 'Heizen mit der Wärme der Umgebung: leise, sparsam und vom Staat gefördert.'),
    slide('neighbours', 'Nachbarn', 'Empfehlen Sie uns weiter.'),
  ].join(''),
  variants: {
    controlStyle: ['outside'],
    darkenControls: [true],
    itemsPerSlide: [2],
    loop: [false],
    autoplay: [4000],
    indicatorSize: ['small'],
    indicatorPosition: ['left', 'right'],
    indicatorsOnImage: [true],
    sameHeight: [true],
    slideHeight: ['400px'],
  },
});
