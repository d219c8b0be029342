/*
 * Shows three steps with the second active; activeStep 0 leaves all of them inactive, and 4, one
 * past the last, makes them all done.
 */
import { steps } from '../../foundations/schemes/steps';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-steps',
  family: steps,
  props: { activeStep: 2 },
  content: `
    <nuvra-ui-step pictogram="contract" text="Antrag"></nuvra-ui-step>
    <nuvra-ui-step pictogram="lock" text="Prüfung"></nuvra-ui-step>
    <nuvra-ui-step pictogram="contract" text="Lieferung"></nuvra-ui-step>`,
  variants: { variant: ['circle'], verticalMobile: [true], activeStep: [0, 4] },
});
