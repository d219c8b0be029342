/*
 * Describes a sample contact form: its tag, its properties and its German content. form.spec.ts
 * draws it, often with another action or more content, and reads its parts by position and by
 * slot, so changes here reach those tests.
 */
import { example } from '../../gallery/example';

/**
 * Only the radio group and the checkbox are required, and the submit button stands before the
 * other one; fill and the button lookup in the spec depend on both.
 */
export default example({
  tag: 'nuvra-ui-form',
  props: { action: '/sandbox/forms/contact', method: 'post' },
  content: `
    <nuvra-ui-radio-button-group name="reason" label="Worum geht es?" required>
      <nuvra-ui-radio-button value="invoice" label="Rechnung"></nuvra-ui-radio-button>
      <nuvra-ui-radio-button value="meter" label="Zählerstand"></nuvra-ui-radio-button>
    </nuvra-ui-radio-button-group>
    <p><nuvra-ui-date-picker name="date" label="Seit wann?"></nuvra-ui-date-picker></p>
    <p><nuvra-ui-input name="message" label="Ihre Nachricht" textarea></nuvra-ui-input></p>
    <p><nuvra-ui-checkbox name="terms" label="Ich stimme den Bedingungen zu" required></nuvra-ui-checkbox></p>
    <nuvra-ui-button text="Senden" input-type="submit"></nuvra-ui-button>
    <nuvra-ui-button text="Abbrechen" rank="secondary"></nuvra-ui-button>
    <nuvra-ui-text slot="200">Vielen Dank. Wir melden uns bei Ihnen.</nuvra-ui-text>
    <nuvra-ui-text slot="0">Sie sind nicht mit dem Internet verbunden.</nuvra-ui-text>
    <nuvra-ui-text slot="500">Das hat nicht geklappt. Bitte versuchen Sie es später noch einmal.</nuvra-ui-text>
    <nuvra-ui-text slot="captchaMessage">Sind Sie ein Roboter?</nuvra-ui-text>
    <nuvra-ui-text slot="captchaError">Wir können gerade nicht prüfen, ob Sie ein Roboter sind.</nuvra-ui-text>`,
});
