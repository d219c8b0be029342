/*
 * Lays out the app's screens as a tree of rows and gives the small builders that keep those rows
 * short. The builders only put objects together; the steps and the prepare functions are stored in
 * them and run later, when somebody walks the tree. The data of the two plain customers goes both
 * into what is typed and into what a screen must show, so a change to one field can touch many
 * areas. Names of areas and screens are keys as well: findScreen compares them letter by letter
 * and takes the first match, and the outages list them in pairs.
 */
import { chooseCustomer } from '../sign-in';
import {
  choose,
  fill,
  fillAmount,
  openAccounts,
  openSegment,
  openTab,
  press,
  tap,
  tapOn,
  tapOnSite,
  tick,
} from './steps';
import type { Area, Screen, Step } from './walk';

/** The plain customer of each backend, and what the sandbox knows of them. */
const nx = {
  id: 'nx',
  name: 'Anna Ahrens',
  email: 'anna.ahrens@example.com',
  street: 'Lindenallee 12',
  product: 'Nuvra Strom Öko 24',
  account: '210045871',
  reading: '11.846 kWh',
  newReading: '12100',
};
/**
 * The id is more than a label, for it goes into the names of components: with it the dashboard is
 * looked for as app-legacy-dashboard. The newReading is what gets typed into the meter's form, and
 * it lies above the reading on record, here 39000 after 38.214 kWh.
 */
const legacy = {
  id: 'legacy',
  name: 'Jürgen Möller',
  email: 'juergen.moeller@example.com',
  street: 'Am Deich 7a',
  product: 'Nuvra Strom Klassik',
  account: '400871236',
  reading: '38.214 kWh',
  newReading: '39000',
};
/**
 * Taken from nx, so its fields are plain strings and legacy fits as long as it has the same ones.
 * A field that is added to nx alone stops forBoth from compiling.
 */
type Customer = typeof nx;

/**
 * It has no anchors, so it finds the end of any longer amount: in "24,00 €" it matches "4,00 €".
 * The cents are required, which is why "78 €" does not match. The \s takes a no-break space too.
 */
const money = /\d,\d\d\s?€/;
/**
 * Checks the form and not the calendar: 01.01.2026 fits, but so would 99.99.2026.
 */
const day = /\d\d\.\d\d\.\d{4}/;
/**
 * Typed into the bank forms of both backends, without blanks: the country, two check digits and 18
 * more digits, 22 characters in all.
 */
const iban = 'DE89370400440532013000';

/**
 * The first call fixes the kind, the second makes the row. Whatever follows shows is gathered into
 * next, so the nesting of the calls in the table is the tree itself. The row 'tiles', for
 * instance, has nothing after ['Verbrauch'] and so gets an empty next, which makes it a leaf.
 */
const row =
  (kind: Screen['kind']) =>
  (name: string, root: string, steps: Step[], shows: Screen['shows'], ...next: Screen[]): Screen => ({
    name,
    root,
    kind,
    steps,
    shows,
    next,
  });
/**
 * The order of the names must match that of the calls. In this file page is therefore a maker of
 * rows and not the browser's page, which steps reach through their argument. Many a view has the
 * same component as the row above it: 'invoices' is in app-nx-inbox just as 'messages' is, so the
 * root alone can't tell them apart and shows has to.
 */
const [page, sheet, view] = [row('page'), row('sheet'), row('view')];

/**
 * Adds the id to the name, so area('meter', nx, …) is called 'meter (nx)', and that is what
 * findScreen must be asked for. Only the id is needed, so customers such as { id: 'campaigns' } do
 * without the other fields. Areas that come before the sign-in or need no certain customer are
 * written out by hand instead.
 */
const area = (name: string, { id }: { id: string }, ...screens: Screen[]): Area => ({
  name: `${name} (${id})`,
  customer: id,
  screens,
});
/**
 * Calls make once for each backend, nx first, and gives a list of two areas, which has to be
 * spread into the table. The rows are built anew in each call, so the two areas share none of
 * those made inside it.
 */
const forBoth = (make: (customer: Customer) => Area) => [make(nx), make(legacy)];
/**
 * Keeps rows that just one backend has. It gives a list, empty for the other customer, and must
 * therefore be spread among the next rows: only(nx, c, …) adds the case to the inbox of nx and
 * nothing to that of legacy. The customers are compared as objects and not by id, so a copy of nx
 * would not count as nx.
 */
const only = (wanted: Customer, customer: Customer, ...screens: Screen[]) => (customer === wanted ? screens : []);
/**
 * The way to all that lies behind the tab "Mehr". The rows handed in become its next, so their
 * steps start from the open menu. The area 'more' writes this row out itself, because it expects
 * further texts there.
 */
const more = (...next: Screen[]) => view('more', 'app-menu', [openTab('Mehr')], ['Abmelden'], ...next);
/**
 * Gives a whole list of steps, so it stands in place of the brackets and not within them. It
 * serves areas without a customer of their own, where choosing one is part of the way to the
 * sheet. The page is only known once the step runs, hence the function around the call.
 */
const choosing = (customer: string): Step[] => [(phone) => chooseCustomer(phone.page, customer)];

// oxfmt-ignore
const setUpSecondFactor = sheet('second factor', 'app-mfa-set-up', [tap('2-FA aktivieren')], ['Weiter zu Schritt 1'],
  sheet('about the second factor', 'app-mfa-info', [tap('mehr erfahren')], ['Sicherer Login']));
// oxfmt-ignore
const endSecondFactor = sheet('end the second factor', 'app-mfa-deactivate', [tap('2-FA deaktivieren')], ['Jetzt deaktivieren']);

// oxfmt-ignore
/**
 * Every screen and sheet of the app. A row reads: name, component, the steps that lead to it from the row
 * under which it stands, what it shows, and the rows that it leads to.
 */
export const areas: Area[] = [
  { name: 'first start', firstStart: true, screens: [
    view('slides', 'app-login', [], ['Zählerstand fotografieren']),
    view('login', 'app-login', [tap('Überspringen')], ['Login', 'Impressum'],
      sheet('login options', 'login-options-modal', choosing('nx'), ['Nur noch 1 Schritt'])),
  ] },
  { name: 'notice',
    // The row below has no steps, so the sheet must come up by itself from this setting. Its title
    // is also the text that the row looks for, and the two have to change together.
    prepare: ({ control }) => control.remoteConfig('informationModal',
      { uid: '1', showModal: true, title: 'Neue Preise', description: 'Ab Mai wird Strom günstiger.', okButton: 'Verstanden' }),
    screens: [sheet('notice', 'app-info', [], ['Neue Preise'])] },
  { name: 'maintenance',
    // Here the description, not the title, is what the row below expects to read.
    prepare: ({ control }) => control.remoteConfig('maintenanceModal', { enabled: true, title: 'Wartung', description: 'Bis 12 Uhr' }),
    screens: [sheet('maintenance', 'error-modal', [], ['Bis 12 Uhr'])] },
  { name: 'old version',
    // The least version is set so high that the app under test counts as too old, which brings up
    // the sheet without any step.
    prepare: ({ control }) => control.remoteConfig('minAppVersion', '99.0.0'),
    screens: [sheet('update', 'app-update-modal', [], [/Store öffnen/])] },
  { name: 'new contract', screens: [
    sheet('confirm contract', 'app-contract-validation', choosing('pending'), ['Freischaltung Ihres neuen Vertrags'],
      sheet('contract confirmed', 'app-contract-validation-success',
        [fill('Postleitzahl, Ort', '04109'), press('04109 Leipzig'), press('Absenden')], ['Weiter zu Reri Nuvra'])),
  ] },

  ...forBoth((c) => area('dashboard', c,
    view('dashboard', `app-${c.id}-dashboard`, [], [c.name, c.reading, c.product, 'fällig', 'kWh mehr als letztes Jahr', 'THG-Prämie'],
      sheet('tiles', 'app-edit-tile', [tap('Kacheln anpassen')], ['Verbrauch']),
      ...only(legacy, c, sheet('accounts', 'app-contract-selection', [openAccounts], [c.account])),
      page('GHG premium', 'app-thg', [press('Prämie sichern')], ['Für die Berechtigung'])))),
  { ...area('pop-up for delivery online', { id: 'campaigns' },
      sheet('pop-up', 'app-oko', [], ['Online Kommunikation umstellen'])),
    // The helper area knows no prepare, so its result is spread into a new object that adds one. A
    // single pop-up is asked for, so that no other sheet competes with the expected one.
    prepare: ({ control }) => control.customer('campaigns', { popUps: ['OKO'] }) },
  { ...area('pop-up for consents', { id: 'campaigns' },
      sheet('pop-up', 'app-opt-in-sms-mail', [], ['per SMS'])),
    // The same customer as in the area before, with the other pop-up: 'Consent' goes with
    // app-opt-in-sms-mail as 'OKO' does with app-oko. The differing names keep the two areas
    // apart, since the id in brackets is the same.
    prepare: ({ control }) => control.customer('campaigns', { popUps: ['Consent'] }) },

  ...forBoth((c) => area('meter', c,
    view('meter', `app-${c.id}-my-meter`, [openTab('Zählerstand')], ['Zählernummer', /am [\d.]{10} abgelesen/],
      view('past reading', `app-${c.id}-my-meter`, [press(/abgelesen$/)], [c.reading]),
      sheet('help on typing', 'app-my-meter-input-info', [press('Was ist bei der Eingabe')], ['Was ist bei der Eingabe']),
      sheet('help on the camera', 'app-my-meter-camera-info', [press('Was ist beim Fotografieren')], ['Was ist beim Fotografieren']),
      sheet('reading saved', 'app-meter', [fill('Eingabe bis zum Komma', c.newReading), press('Zählerstand senden')], ['neuer Zählerstand'])))),
  ...forBoth((c) => ({ ...area('offline', c,
    view('meter', `app-${c.id}-my-meter`, [openTab('Zählerstand')], ['Zählerstand senden'],
      sheet('no connection', 'error-modal', [({ control }) => control.device({ online: false })], ['Zählerstand offline erfassen'],
        page('offline reading', 'app-offline-meter', [press('Zählerstand offline erfassen')], ['sobald Sie wieder Internet haben'])))),
    // only a customer with a single account can note a reading
    prepare: ({ control }) => control.customer('legacy', { legacy: [{}] }) })),

  area('prepayments', nx,
    view('prepayments', 'app-nx-prepayments', [openTab('Abschlag')], ['Aktueller Abschlag: 78 €', 'Jeden 15. eines Monats', 'fällig'],
      sheet('due day', 'edit-due-date', [tap('Fälligkeit bearbeiten')], ['Speichern'],
        sheet('due day saved', 'app-success-message', [choose('05'), press('Speichern')], ['auf den 5. des Monats'])),
      sheet('amount saved', 'app-success-message', [fillAmount('100'), press('Abschlag anpassen')], ['auf 100 € geändert']))),
  area('prepayments', legacy,
    view('prepayments', 'app-legacy-prepayments', [openTab('Abschlag')], ['älter als 30 Tage', 'Neuer Abschlag pro Monat', 'fällig'],
      sheet('amount saved', 'app-success-message', [fillAmount('150'), press('Abschlag anpassen')], ['Ihr neuer Abschlag von 150 €']))),
  ...forBoth((c) => area('bank details', c, more(
    page('bank details', `app-${c.id}-bankdetails`, [press('Zahlungsart')], [c.name, /DE\d\d/],
      c === nx
        ? sheet('change', 'app-update-nx-bankdetails-modal', [tap('Bankverbindung bearbeiten')], ['Abbuchungen und Guthaben bearbeiten'],
            view('form', 'app-update-nx-bankdetails-modal', [tap('Abbuchungen und Guthaben bearbeiten')], ['IBAN/Kontonummer'],
              sheet('saved', 'success-modal', [fill('Kontoinhaber', c.name), fill('IBAN', iban), press('Bestätigen')], ['OK, danke'])))
        : sheet('change', 'app-update-bankdetails', [tap('Zahlungsart bearbeiten')], ['IBAN/Kontonummer'],
            sheet('saved', 'success-modal', [fill('IBAN', iban), press('Bestätigen')], ['erfolgreich geändert'])))))),

  ...forBoth((c) => area('inbox', c,
    view('messages', `app-${c.id}-inbox`, [openTab('Postbox')], [day, 'Zustellweg: per Post'],
      sheet('delivery', `app-edit-communication-prefs-${c.id}`, [tap('Zustellweg bearbeiten')], ['per Post']),
      ...only(nx, c, sheet('case', 'app-cases', [tap('Anfrage per Kontaktformular')], ['Nachricht von Nuvra am'])),
      view('invoices', `app-${c.id}-inbox`, [openSegment('Rechnungen')], ['Rechnungsnummer', money],
        ...only(nx, c, page('correction', 'app-incoice-edit', [tap('Rechnung korrigieren')], ['Namensänderung'],
          page('name correction', 'app-name-edit', [tap('Namensänderung'), press(/^Weiter$/)], ['Falsche Schreibweise']),
          page('address correction', 'app-address-edit', [tap('Adressänderung'), press(/^Weiter$/)], ['Nuvra Umzugsseite'],
            view('address form', 'app-address-edit', [tap('Rechnungsadresse ändern')], ['Hausnummer'])),
          page('reading correction', 'app-meter-edit', [tap('Zählerstandskorrektur'), press(/^Weiter$/)], ['1ESM2047718835']))))))),
  area('instalments', { id: 'arrears' },
    view('forecast', 'app-legacy-prepayments', [openTab('Abschlag')], ['Voraussichtliche Nachzahlung']),
    view('open invoice', 'app-legacy-inbox', [openTab('Postbox'), openSegment('Rechnungen')], ['Ratenplan berechnen'],
      page('rate', 'app-legacy-installment-plan', [press('Ratenplan berechnen')], ['505,34 €', '168,44 €'],
        view('start date', 'app-legacy-installment-plan', [press('Weiter')], ['2. Startdatum'],
          view('preview', 'app-legacy-installment-plan', [press('Weiter')], ['168,46 €', 'Bitte überweisen Sie die Raten'],
            view('plan', 'app-legacy-installment-plan',
              [tick('Hiermit bestätige ich'), tick('Datenschutzhinweise'), press('verbindlich vereinbaren')], ['verbleibende Monatsraten'])))))),

  ...forBoth((c) => area('more', c,
    view('more', 'app-menu', [openTab('Mehr')], [c.product, 'Perkaro'],
      sheet('chat', 'app-nuvra-chat-modal', [tapOn('[data-test=chat]')], ['Chat starten']),
      sheet('logout', 'app-logout', [press('Abmelden')], ['wirklich abmelden']),
      ...only(nx, c, sheet('contact', 'app-contact', [press('Kontakt')], ['Bitte rufen Sie mich an'])),
      page('settings', 'app-settings', [press('Einstellungen')], ['Immer angemeldet bleiben', 'Diagnose & Nutzung'],
        sheet('licences', 'app-licenses', [tap('Reri Nuvra App Lizenzen')], ['Ben Lesh']),
        ...only(nx, c, sheet('deleting the account', 'app-contact', [tap('Konto löschen')], ['Grund für Ihre Anfrage'])))))),
  area('profile', nx, more(
    page('profile', 'app-profile-nx', [press('Profil')], [/^\s*Ahrens\s*$/, nx.email, '2-FA aktivieren'],
      sheet('account data', 'app-edit-email', [tap('Accountdaten bearbeiten')], ['Mobilfunknummer']),
      page('consents', 'app-opt-in', [tap('Personalisierte Angebote')], ['Angebote zu Strom, Gas und Wärme', 'per SMS']),
      setUpSecondFactor))),
  area('profile', legacy, more(
    page('profile', 'app-profile-legacy', [press('Profil')], [legacy.email, 'moeller@buero.example.com'],
      sheet('contact data', 'app-edit-communication', [tap('Kontaktdaten bearbeiten')], ['Mobilfunknummer']),
      view('account', 'app-profile-legacy', [openSegment('Account-Daten')], [legacy.email, '2-FA deaktivieren'],
        sheet('account data', 'app-edit-email-legacy', [tap('Accountdaten bearbeiten')], ['E-Mail']),
        endSecondFactor)))),
  { ...area('with a second factor', nx, more(
    page('profile', 'app-profile-nx', [press('Profil')], ['2-FA deaktivieren'], endSecondFactor))),
    // Without this change the profile of nx offers "2-FA aktivieren", as the area 'profile (nx)'
    // expects. With a method registered and enabled it offers the way to end it, which legacy
    // shows without any change.
    prepare: ({ control }) => control.customer('nx', { mfa: { hasMfaMethodRegistered: true, enabled: true } }) },
  { ...area('without a second factor', legacy, more(
    page('profile', 'app-profile-legacy', [press('Profil')], [legacy.email],
      view('account', 'app-profile-legacy', [openSegment('Account-Daten')], ['2-FA aktivieren'], setUpSecondFactor)))),
    // The reverse of the area above: legacy starts with a second factor, and both flags are turned
    // off so that it can be set up. The four areas on the profile thus reach both sheets on both
    // backends.
    prepare: ({ control }) => control.customer('legacy', { mfa: { hasMfaMethodRegistered: false, enabled: false } }) },

  ...forBoth((c) => area('contract', c, more(
    page('contract', 'app-my-contract', [press(/^Vertrag$/)], [c.product, /\d ct\/kWh/],
      view('addresses', 'app-my-contract', [openSegment('Adressdaten')], [c.street],
        sheet('billing address', 'app-edit-address', [tap('Postanschrift bearbeiten')], ['Hausnummer'])))))),
  area('a company', { id: 'business' },
    view('dashboard', 'app-nx-dashboard', [], ['Nuvra Strom Gewerbe', 'fällig']),
    view('meter', 'app-nx-my-meter', [openTab('Zählerstand')], ['Zählernummer'],
      sheet('invoice at once', 'app-meter', [fill('Eingabe bis zum Komma', '226000'), press('Zählerstand senden')], ['Zur Rechnung'])),
    more(
    page('contract', 'app-my-contract', [press(/^Vertrag$/)], [/\d ct\/kWh/]))),
  area('change of tariff', nx, more(
    page('contract', 'app-my-contract', [press(/^Vertrag$/)], [nx.product],
      view('site', 'app-iframe', [press(/^Tarif wechseln/)], [],
        { ...sheet('leave the site', 'app-leave-web-view', [openTab('Postbox')], [/abbrechen/]), closedBy: 'Zurück zum Produktabschluss' },
        sheet('ordered', 'app-product-switch-success', [tapOnSite('Produktwechsel abschließen')], ['Vielen Dank für Ihre Bestellung']))))),
  area('moving house', nx, more(
    page('contract', 'app-my-contract', [press(/^Vertrag$/)], ['in wenigen Schritten um'],
      view('site', 'app-iframe', [tapOn('home-move-tile')], [],
        { ...sheet('leave the site', 'app-leave-web-view', [openTab('Postbox')], ['Umzug abbrechen']), closedBy: 'Zurück zum Umzug' },
        sheet('reported', 'app-product-switch-success', [tapOnSite('Umzug abschließen')], ['Vielen Dank']))))),
  ...forBoth((c) => area('adding a contract', c, more(
    page('number', 'app-add-contract', [tapOn('nuvra-ui-link', 'hinzufügen')], ['Vertrags(konto)nummer'],
      view('proof', 'app-add-contract', [fill('Vertrags(konto)nummer', '400123456'), choose('derselbe'), press(/^Weiter$/)], ['Nachname'],
        sheet('added', 'app-add-contract-info', [fill('Vorname', c.name.split(' ')[0]!), fill('Nachname', c.name.split(' ')[1]!),
          fill('PLZ', c === nx ? '14467' : '28195'), press(/^\d{5} /), press(/hinzufügen$/)], ['Vielen Dank für das Hinzufügen'])))))),

  ...forBoth((c) => area('benefits', c, more(
    page('offers', 'app-benefits', [press('Perkaro')], ['Havelwellen Therme'],
      page('offer', 'app-benefit-detail', [tap('Havelwellen Therme')], ['24,00 €', 'Jetzt Code sichern'],
        view('code', 'app-benefit-detail', [press('Jetzt Code sichern')], ['Gutscheincode: '])))))),
  ...forBoth((c) => area('joining a bundle', c, more(
    page('advantages', 'app-nuvra-plus', [press('Nuvra Plus')], ['Bis zu 120€ Rabatt jährlich'],
      { closedBy: 'zurück', ...page('choose a contract', 'app-nuvra-plus-select-contract', [tap('Jetzt bündeln')], [c.account],
        page('conditions', 'app-nuvra-plus-conditions', [press('weiter zu Schritt 2')], ['Teilnahmebedingungen'],
          page('share', 'app-nuvra-plus-share', [tick('Teilnahmebedingungen'), press('weiter zu Schritt 3')], ['Link Teilen'],
            sheet('QR code', 'app-nuvra-plus-qr', [press('QR-Code anzeigen')], ['Schließen'])))) })))),
  area('bundle', { id: 'both' },
    sheet('accounts', 'app-contract-selection', [openAccounts], ['210091338', '400655019']), more(
    page('bundle', 'app-nuvra-plus', [press('Nuvra Plus')], ['Nuvra Strom Öko 12', 'Abschlag pro Monat'],
      sheet('about an advantage', 'app-nuvra-plus-info', [press('Stromkostenbremse')], ['hohen Nachzahlung'])))),
  { ...area('bundle on the older backend', { id: 'both' }, more(
    page('bundle', 'app-nuvra-plus', [press('Nuvra Plus')], ['Nuvra Erdgas Klassik', 'Abschlag pro Monat']))),
    // With nx set to null the same customer is left with the older backend's part. The page then
    // has to show 'Nuvra Erdgas Klassik', where the area before expects 'Nuvra Strom Öko 12'.
    prepare: ({ control }) => control.customer('both', { nx: null }) },
];
