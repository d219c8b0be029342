/*
 * Describes a pictogram step, with variants for its state, its circle form and its link.
 */
import { step } from '../../foundations/schemes/step';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-step',
  family: step,
  props: { pictogram: 'contract', text: 'Antrag' },
  variants: { state: ['active', 'done'], variant: ['circle'], href: ['/antrag'] },
});
