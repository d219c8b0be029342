/*
 * Describes a group of three cards with the values power, gas and car. The variants and the
 * group's tests choose by these values and the tests also by the labels and the order, so a change
 * here reaches them.
 */
import { answerCard } from '../../foundations/schemes/answer-card';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-answer-card-group',
  family: answerCard,
  props: { label: 'Was brauchen Sie?', errorMessage: 'Dieses Feld wird benötigt.' },
  content: `
    <nuvra-ui-answer-card value="power" card-label="Strom" icon-name="electricity" navigable></nuvra-ui-answer-card>
    <nuvra-ui-answer-card value="gas" card-label="Gas" icon-name="gas" navigable></nuvra-ui-answer-card>
    <nuvra-ui-answer-card value="car" card-label="Strom für das Auto" icon-name="car_electric" navigable></nuvra-ui-answer-card>`,
  variants: {
    value: ['gas'],
    multiSelect: [true],
    horizontalView: [true],
    invalid: [true],
    disabled: [true],
  },
});
