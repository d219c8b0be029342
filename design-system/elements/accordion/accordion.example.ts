import { accordion } from '../../foundations/schemes/accordion';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-accordion',
  family: accordion,
  content: `
    <nuvra-ui-accordion-pane slot="a" pane-title="Abschlag im Mai">
      <nuvra-ui-headline size="h5" text="85,00 €"></nuvra-ui-headline>
      <p>Abgebucht am 2. Mai. <nuvra-ui-link text="Zahlungsart ändern" href="/zahlung"></nuvra-ui-link></p>
    </nuvra-ui-accordion-pane>
    <nuvra-ui-accordion-pane slot="b" pane-title="Abschlag im Juni, mit einer langen Überschrift">
      Wird am 1. Juni abgebucht.
    </nuvra-ui-accordion-pane>
    <nuvra-ui-accordion-pane slot="c" pane-title="Abschlag im Juli">Ist noch offen.</nuvra-ui-accordion-pane>`,
  variants: { selectedPaneIndex: ['0'], size: ['large'], expandOnDesktop: [true] },
});
