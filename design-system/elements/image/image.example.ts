/*
 * Describes the image for the gallery, and for the shared checks that its spec runs: the starting
 * props, and other values by prop.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-image',
  props: { src: '/assets/images/Illustration1.png', alt: 'Zwei Sprechblasen, eine mit einem Herz' },
  variants: {
    caption: ['Schreiben Sie uns'],
    width: ['100px'],
    height: ['100px'],
    aspectRatio: ['ratio-1x1', 'ratio-16x9'],
    linkHref: ['tel:08001234567'],
    openModalId: ['details'],
    shadowOnImage: [true],
    brightShadowOnImage: [true],
  },
});
