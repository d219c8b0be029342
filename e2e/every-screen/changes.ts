/*
 * A table of the changes a customer can make, each with its form, its input, the request it causes
 * and the texts for failure and success. The entries hold data and small steps, and nothing is run
 * here. By the fields, a form is opened, prepared with `begin`, typed into, completed and sent; a
 * refusal has to leave what `unchanged` tells, and a save has to bring the text in `saved`. Values
 * that several forms share stand in fragments above the table, which are spread into the entries.
 */
import { expect } from '@playwright/test';
import { day, german } from '../../sandbox/day';
import { amountField, field } from '../find';
import { choose, fill, fillAmount, press, tap, tick } from './steps';
import type { Step } from './walk';

/** Something that a customer asks the supplier to change. */
export interface Change {
  /**
   * Names repeat, as with "a due day", and so do forms, as with the contact form under "more
   * (nx)". Only name and form together tell an entry apart, so a new entry needs a pair that is
   * not yet taken.
   */
  name: string;
  /** The area and the screen of its form, as the table of screens names them. */
  form: [string, string];
  /** What comes before the typing. */
  begin?: Step[];
  /** What is typed, by the name of the field. */
  typed?: Record<string, string>;
  /** What else the form needs. */
  complete?: Step[];
  /**
   * The label of the button that sends the form. A pattern serves where only part of the label is
   * fixed, as in the entry for a further contract, whose button ends in "hinzufügen".
   */
  button: string | RegExp;
  /** The method, and the end of the path. */
  request: `${'PUT' | 'POST' | 'DELETE'} /${string}`;
  /** What the request holds at the least. */
  body?: object;
  /** What a refusal is told with: in a sheet above the form, unless `inForm`. */
  refused?: { text: string; inForm?: true };
  /** What else holds after a refusal. */
  unchanged?: Step[];
  /** What the customer reads once it is saved. */
  saved: string;
  /** What else holds then. */
  changed?: Step[];
}

/**
 * Stands in `complete` of each entry that types a date, so it comes after the typing. The open
 * calendar would otherwise still lie over the form when the button is pressed.
 */
const closeCalendar: Step = ({ page }) => page.keyboard.press('Escape');
/**
 * Builds a step that waits until the form shows a stored value. Typing before that is risky: the
 * answer of the backend could arrive later and overwrite the new text. The first match is enough
 * where several fields share the name.
 */
const isFilled =
  (name: string): Step =>
  ({ here }) =>
    expect(field(here, name).first()).not.toHaveValue('');
/**
 * Both bank forms take this number; the one for nx wants the account holder as well.
 */
const iban = 'DE89370400440532013000';

const generalError = { text: 'Leider ist ein Fehler aufgetreten.' };
/**
 * Also stands for the refused due day in the arrears form, because that form changes amount and
 * day together and tells both failures with the same words.
 */
const amountError = { text: 'Leider konnte Ihr Abschlag nicht angepasst werden' };
const bankError = { text: 'Leider konnten die Bankdaten nicht gespeichert werden.' };

/**
 * This fragment and the next two lack some required members, such as `form` and `request`, so none
 * is a `Change` by itself. Each entry has to add the rest, and the compiler reports a gap at the
 * table, not here.
 */
const reading = {
  name: 'a reading',
  button: 'Zählerstand senden',
  refused: { text: 'Leider konnte Ihr Zählerstand nicht gespeichert werden.' },
};
/**
 * The three entries that use this differ in screen, path and success text; the field is prefilled
 * in each, hence the wait in `begin`.
 */
const contactData = {
  begin: [isFilled('E-Mail')],
  typed: { 'E-Mail': 'neu@example.net' },
  button: 'Speichern',
  refused: { text: 'Leider konnten die Kontaktdaten nicht gespeichert werden' },
};
/**
 * The success text is the same on both backends; only the screen and the path of the DELETE
 * request differ.
 */
const endOfSecondFactor = {
  name: 'the end of the second factor',
  button: 'Jetzt deaktivieren',
  refused: { text: 'Beim Deaktivieren Ihrer 2-Faktor-Authentifizierung ist ein Fehler aufgetreten.' },
  saved: 'wurde erfolgreich deaktiviert',
};
/**
 * `as const` is needed for `request`: widened to a plain string, it would no longer fit the type
 * that demands a method and a path. Entries spread this first and then add their own members, so a
 * later one wins. The call back relies on that: its `button` replaces "Senden" with "Bitte rufen
 * Sie mich an".
 */
const contactForm = {
  button: 'Senden',
  request: 'POST /contactform',
  refused: { text: 'Leider konnte das Kontaktformular nicht abgeschickt werden' },
  saved: 'Ihre Anfrage wurde erfolgreich gesendet',
} as const;

/**
 * Two changes that look the same to the customer on both backends but are sent to different paths.
 * For "nx", the billing address is looked for under "contract (nx)" and sent to /billingaddresses;
 * for "legacy", under "contract (legacy)" and sent to /billingaddress. The function is called once
 * for each backend in the table below.
 */
const onEitherBackend = (backend: 'nx' | 'legacy'): Change[] => [
  {
    name: 'a billing address',
    form: [`contract (${backend})`, 'billing address'],
    begin: [isFilled('Hausnummer')],
    typed: { Hausnummer: '3b' },
    button: 'Speichern',
    request: backend === 'nx' ? 'PUT /billingaddresses' : 'PUT /billingaddress',
    refused: { text: 'Leider konnte die Adresse nicht gespeichert werden' },
    saved: 'Auf der Vertrag-Seite bleiben',
  },
  {
    name: 'delivery online',
    form: [`inbox (${backend})`, 'delivery'],
    complete: [tap(/^Digital in Reri Nuvra/), tap('Online Kommunikation umstellen')],
    button: 'Änderungen speichern',
    request: backend === 'nx' ? 'PUT /prefcommchannel' : 'PUT /communicationsprefs_v3',
    refused: { text: 'Leider konnte der Kommunikationsweg nicht gespeichert werden' },
    saved: 'Zur Postbox',
  },
];

/**
 * Input and result are tied together, so change them as a pair: a reading typed as 12100 has to
 * appear as "12.100 kWh". After a refused amount of 100, field and slider keep 100 while the
 * current amount still reads 78 €. The arrears form picks its request by what is filled in: 150
 * with a date goes to /changeamount, an emptied amount with the same date to /changedueday. Dates
 * are counted from today through `day`, so that they do not run out; `german` gives the form that
 * is typed, while the request holds the plain `day`.
 */
export const changes: Change[] = [
  {
    ...reading,
    form: ['meter (nx)', 'meter'],
    typed: { 'Eingabe bis zum Komma': '12100' },
    request: 'PUT /meterhistory',
    saved: '12.100 kWh',
  },
  {
    ...reading,
    form: ['meter (legacy)', 'meter'],
    typed: { 'Eingabe bis zum Komma': '39000' },
    request: 'PUT /meters',
    saved: '39.000 kWh',
  },

  {
    name: 'an amount',
    form: ['prepayments (nx)', 'prepayments'],
    complete: [fillAmount('100')],
    button: 'Abschlag anpassen',
    request: 'PUT /billingplansV2',
    refused: amountError,
    unchanged: [
      ({ here }) => expect(here.getByText('Aktueller Abschlag: 78 €')).toBeVisible(),
      ({ here }) => expect(amountField(here)).toHaveValue('100'),
      ({ here }) => expect(here.getByRole('slider')).toHaveAttribute('aria-valuetext', '100'),
    ],
    saved: 'Wir haben Ihren Abschlag auf 100 € geändert.',
  },
  {
    name: 'a due day',
    form: ['prepayments (nx)', 'due day'],
    complete: [choose('05')],
    button: 'Speichern',
    request: 'PUT /billingplansV2',
    refused: { text: 'Leider konnte Ihr Fälligkeitsdatum nicht angepasst werden' },
    saved: 'vom 15. auf den 5. des Monats geändert',
  },
  {
    name: 'an amount from a date',
    form: ['instalments (arrears)', 'forecast'],
    begin: [fillAmount('150')],
    typed: { Zahlungstermin: german(day(9)) },
    complete: [closeCalendar],
    button: 'Abschlag anpassen',
    request: 'POST /changeamount',
    body: { newAmount: '150', validFrom: day(9), crsId: '400733105' },
    refused: amountError,
    unchanged: [({ here }) => expect(amountField(here)).toHaveValue('150')],
    saved: 'Ihr neuer Abschlag von 150 €',
    changed: [
      ({ page }) => page.getByText('Auf der Abschlag-Seite bleiben').click(),
      ({ here }) => expect(field(here, 'Zahlungstermin')).not.toHaveValue(german(day(9))),
    ],
  },
  {
    name: 'a due day',
    form: ['instalments (arrears)', 'forecast'],
    begin: [fillAmount('')],
    typed: { Zahlungstermin: german(day(9)) },
    complete: [closeCalendar],
    button: 'Abschlag anpassen',
    request: 'POST /changedueday',
    refused: amountError,
    saved: 'Auf der Abschlag-Seite bleiben',
  },
  {
    name: 'an instalment plan',
    form: ['instalments (arrears)', 'preview'],
    complete: [tick('Hiermit bestätige ich'), tick('Datenschutzhinweise')],
    button: 'verbindlich vereinbaren',
    request: 'POST /installmentPlan',
    refused: generalError,
    saved: 'Vielen Dank für die Vereinbarung',
  },
  {
    name: 'a bank account',
    form: ['bank details (nx)', 'form'],
    typed: { Kontoinhaber: 'Paul Ahrens', IBAN: iban },
    button: 'Bestätigen',
    request: 'PUT /bankaccountsV2',
    refused: bankError,
    saved: 'OK, danke',
  },
  {
    name: 'a bank account',
    form: ['bank details (legacy)', 'change'],
    typed: { IBAN: iban },
    button: 'Bestätigen',
    request: 'PUT /bankaccounts',
    refused: bankError,
    saved: 'Ihre Bankverbindung wurde erfolgreich geändert!',
  },

  {
    ...contactForm,
    name: 'a corrected name',
    form: ['inbox (nx)', 'name correction'],
    typed: { Vorname: 'Jan', Nachname: 'Ahrens' },
    complete: [tap('Herr')],
  },
  {
    ...contactForm,
    name: 'a corrected address',
    form: ['inbox (nx)', 'address form'],
    begin: [fill('Postleitzahl', '041'), press('04109 Leipzig'), fill('Straße', 'Haupt'), press('Hauptstraße')],
    typed: { Hausnummer: '7a', 'Ihre Nachricht': 'Hinterhaus' },
  },
  {
    ...contactForm,
    name: 'a corrected reading',
    form: ['inbox (nx)', 'reading correction'],
    typed: { 'Eingabe bis zum Komma': '11800', Ablesedatum: german(day(0)) },
    complete: [closeCalendar],
  },
  {
    name: 'an answer to a case',
    form: ['inbox (nx)', 'case'],
    complete: [({ here }) => here.locator('textarea').fill('Am Montag')],
    button: 'Senden',
    request: 'PUT /comments',
    refused: { text: 'Beim Senden Ihrer Nachricht ist ein Fehler aufgetreten', inForm: true },
    unchanged: [({ here }) => expect(here.locator('textarea')).toHaveValue('Am Montag')],
    saved: 'Ihre Nachricht wurde an uns übermittelt',
  },

  ...onEitherBackend('nx'),
  ...onEitherBackend('legacy'),
  {
    ...contactData,
    name: 'an e-mail address',
    form: ['profile (nx)', 'account data'],
    request: 'PUT /contacts',
    saved: 'Kommunikationsdaten erfolgreich geändert',
  },
  {
    ...contactData,
    name: 'an e-mail address',
    form: ['profile (legacy)', 'contact data'],
    request: 'PUT /communicationdata',
    saved: 'Auf der Vertrag-Seite bleiben',
  },
  {
    ...contactData,
    name: 'the address to sign in with',
    form: ['profile (legacy)', 'account data'],
    request: 'PUT /userdata',
    saved: 'Link zum Bestätigen der neuen E-Mail-Adresse',
  },
  { ...endOfSecondFactor, form: ['with a second factor (nx)', 'end the second factor'], request: 'DELETE /mfastatus' },
  { ...endOfSecondFactor, form: ['profile (legacy)', 'end the second factor'], request: 'DELETE /mfa' },
  {
    name: 'a consent',
    form: ['profile (nx)', 'consents'],
    complete: [
      ({ here }) => here.getByRole('checkbox', { name: 'per E-Mail' }).click(),
      ({ here }) => here.getByRole('group', { name: 'per E-Mail' }).getByRole('textbox').fill('werbung@example.org'),
    ],
    button: 'Speichern',
    request: 'PUT /consentsV2',
    body: [{ contactPointType: 'EMAIL', status: 'PENDING', value: 'werbung@example.org' }],
    refused: generalError,
    saved: 'Ihre Werbeeinwilligung wurde aktualisiert.',
  },
  {
    name: 'a consent',
    form: ['pop-up for consents (campaigns)', 'pop-up'],
    complete: [({ here }) => here.getByRole('checkbox', { name: 'per SMS' }).click()],
    button: 'Ja, speichern',
    request: 'PUT /consentsV2',
    refused: generalError,
    saved: 'Ihre Werbeeinwilligung wurde aktualisiert.',
  },
  {
    name: 'delivery online',
    form: ['pop-up for delivery online (campaigns)', 'pop-up'],
    complete: [tap('Online Kommunikation umstellen')],
    button: 'Absenden',
    request: 'PUT /prefcommchannel',
    refused: { text: 'Leider konnte der Kommunikationsweg nicht gespeichert werden' },
    saved: 'Wir haben Ihre Änderung gespeichert.',
  },
  {
    ...contactForm,
    name: 'a message',
    form: ['more (nx)', 'contact'],
    typed: { Nachricht: 'Wann endet mein Vertrag?' },
    complete: [choose('Vertragsinformationen', 'message')],
  },
  {
    ...contactForm,
    name: 'a call back',
    form: ['more (nx)', 'contact'],
    typed: { 'Ihre Telefonnummer': '0331 123456' },
    complete: [choose('Kritik', 'callback')],
    button: 'Bitte rufen Sie mich an',
  },
  {
    name: 'a further contract',
    form: ['adding a contract (nx)', 'proof'],
    typed: { Vorname: 'Anna', Nachname: 'Ahrens' },
    complete: [fill('PLZ', '14467'), press('14467 Potsdam')],
    button: /hinzufügen$/,
    request: 'POST /second-registration',
    refused: { text: 'Ups, hier ist ein Fehler aufgetreten.' },
    saved: 'Vielen Dank für das Hinzufügen',
  },
];
