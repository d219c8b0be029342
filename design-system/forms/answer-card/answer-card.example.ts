/*
 * Describes an answer card with an image; the variants `pictogramName` and `iconName` each add a
 * picture that takes the image's place.
 */
import { answerCard } from '../../foundations/schemes/answer-card';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-answer-card',
  family: answerCard,
  props: { cardLabel: 'Elektroauto', imageSrc: '/assets/images/Illustration1.png' },
  variants: {
    cardState: ['hover', 'selected', 'selected hover'],
    horizontalView: [true],
    disabled: [true],
    pictogramName: ['contract'],
    iconName: ['car_electric'],
  },
});
