/*
 * A sample contact card with a postal address, mail, phone and a portrait that has its own alt
 * text. Fax and a profile come in only as variants, so the plain sample draws three channels.
 */
import { businesscardContact } from '../../foundations/schemes/businesscard-contact';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-businesscard-contact',
  family: businesscardContact,
  props: {
    name: 'Mira Albers',
    info: 'Energieberatung',
    primaryAddress: 'Am Markt 4, 28195 Bremen',
    mail: 'beratung@example.de',
    phone: '08001234567',
  },
  content: '<nuvra-ui-image slot="image" src="/sandbox/pictures/adviser.svg" alt="Porträt"></nuvra-ui-image>',
  variants: {
    align: ['center', 'right'],
    vertical: [false],
    imageOffset: [true],
    infoTextSize: ['abstract'],
    fax: ['08001234568'],
    linkedin: ['https://www.example.de/mira'],
  },
});
