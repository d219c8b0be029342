/*
 * A sample author card with two direct channels and one profile. The portrait has no alt text of
 * its own, so the card has to supply one.
 */
import { businesscardAuthor } from '../../foundations/schemes/businesscard-author';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-businesscard-author',
  family: businesscardAuthor,
  props: {
    cardTitle: 'Geschrieben von',
    name: 'Mira Albers',
    info: 'Energieberaterin',
    mail: 'beratung@example.de',
    phone: '08001234567',
    linkedin: 'https://www.example.de/mira',
  },
  content: '<nuvra-ui-image slot="image" src="/sandbox/pictures/adviser.svg"></nuvra-ui-image>',
  variants: { align: ['center', 'right'] },
});
